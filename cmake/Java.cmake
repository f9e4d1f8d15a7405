# Finds the JDK, which compiles the Java classes and provides jni.h and the JVM that runs inside the program. If
# several are installed, Debian's default is preferred.
find_program(JAVAC javac HINTS /usr/lib/jvm/default-java/bin REQUIRED)
file(REAL_PATH ${JAVAC} JAVA_FOLDER)
cmake_path(GET JAVA_FOLDER PARENT_PATH JAVA_FOLDER)
cmake_path(GET JAVA_FOLDER PARENT_PATH JAVA_FOLDER)
set(JNI_INCLUDE_DIRS ${JAVA_FOLDER}/include ${JAVA_FOLDER}/include/linux)
set(JVM ${JAVA_FOLDER}/lib/server/libjvm.so)
if(NOT EXISTS ${JAVA_FOLDER}/include/jni.h OR NOT EXISTS ${JVM})
  message(FATAL_ERROR "${JAVA_FOLDER} is not a complete JDK: install default-jdk-headless")
endif()

# Compiles the app's Java side to a folder of classes and a jar. Then makes a class data archive (.jsa) with the
# classes that the game's start loads, which makes the JVM start faster. The game also works without the archive.
file(GLOB_RECURSE JAVA_SOURCES CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/desktop/java/*.java)
set(JAVA_CLASSES ${CMAKE_BINARY_DIR}/java)
set(UTF8_LOCALE ${CMAKE_COMMAND} -E env LC_ALL=C.UTF-8)  # in the C locale, Java can't open non-ASCII paths
if(CMAKE_COMPILE_WARNING_AS_ERROR)
  set(JAVA_WERROR -Werror)
endif()
add_custom_command(
  OUTPUT ${JAVA_CLASSES}.stamp
  COMMAND ${CMAKE_COMMAND} -E rm -rf ${JAVA_CLASSES} ${JAVA_CLASSES}.jar ${JAVA_CLASSES}.jsa
  # Without "inline", each string concatenation generates a class when it first runs, which delays a frame.
  COMMAND ${UTF8_LOCALE} ${JAVAC} --release 17 -encoding UTF-8 -Xlint:all ${JAVA_WERROR} -XDstringConcat=inline
          -d ${JAVA_CLASSES} ${JAVA_SOURCES}
  COMMAND ${CMAKE_COMMAND} -E chdir ${JAVA_CLASSES} ${CMAKE_COMMAND} -E tar cf ${JAVA_CLASSES}.jar --format=zip .
  # This step may fail, but must not leave an incomplete archive, which would crash the JVM. It runs in its own
  # shell, because a plain "||" would also ignore errors of the steps before it.
  COMMAND sh -c [["$@" || rm -f "$0"]] ${JAVA_CLASSES}.jsa
          ${UTF8_LOCALE} ${JAVA_FOLDER}/bin/java -Xmx64m -XX:+UseSerialGC -XX:TieredStopAtLevel=1 -Xlog:disable
          -XX:ArchiveClassesAtExit=${JAVA_CLASSES}.jsa -cp ${JAVA_CLASSES}.jar
          jp.velmora.pravutils.Rehearsal ${JAVA_CLASSES}/rehearsal
  COMMAND ${CMAKE_COMMAND} -E touch ${JAVA_CLASSES}.stamp
  DEPENDS ${JAVA_SOURCES}
  COMMENT "Compiling the Java side"
  VERBATIM)
add_custom_target(java_classes DEPENDS ${JAVA_CLASSES}.stamp)
