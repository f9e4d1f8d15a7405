# The one Java that compiles our classes, gives jni.h and runs inside the program. Several may be installed;
# Debian's default comes first.
find_program(JAVAC javac HINTS /usr/lib/jvm/default-java/bin REQUIRED)
file(REAL_PATH ${JAVAC} JAVA_FOLDER)
cmake_path(GET JAVA_FOLDER PARENT_PATH JAVA_FOLDER)
cmake_path(GET JAVA_FOLDER PARENT_PATH JAVA_FOLDER)
set(JNI_INCLUDE_DIRS ${JAVA_FOLDER}/include ${JAVA_FOLDER}/include/linux)
set(JAVA_MACHINE ${JAVA_FOLDER}/lib/server/libjvm.so)
if(NOT EXISTS ${JAVA_FOLDER}/include/jni.h OR NOT EXISTS ${JAVA_MACHINE})
  message(FATAL_ERROR "${JAVA_FOLDER} is no whole JDK: install default-jdk-headless")
endif()

# The app's Java side: its classes in a folder and in a jar, and an archive (.jsa) that holds them and the
# JDK's as a start leaves them in memory. Without an archive that fits, the machine only starts more slowly.
file(GLOB_RECURSE JAVA_SOURCES CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/desktop/java/*.java)
set(JAVA_CLASSES ${CMAKE_BINARY_DIR}/java)
set(UTF8_LOCALE ${CMAKE_COMMAND} -E env LC_ALL=C.UTF-8)  # in the C locale, Java finds no file with a non-ASCII path
if(CMAKE_COMPILE_WARNING_AS_ERROR)
  set(JAVA_WERROR -Werror)
endif()
add_custom_command(
  OUTPUT ${JAVA_CLASSES}.stamp
  COMMAND ${CMAKE_COMMAND} -E rm -rf ${JAVA_CLASSES} ${JAVA_CLASSES}.jar ${JAVA_CLASSES}.jsa
  # Without "inline", each place that joins texts generates a class when it first runs, in the middle of a frame.
  COMMAND ${UTF8_LOCALE} ${JAVAC} --release 17 -encoding UTF-8 -Xlint:all ${JAVA_WERROR} -XDstringConcat=inline
          -d ${JAVA_CLASSES} ${JAVA_SOURCES}
  COMMAND ${CMAKE_COMMAND} -E chdir ${JAVA_CLASSES} ${CMAKE_COMMAND} -E tar cf ${JAVA_CLASSES}.jar --format=zip .
  # This step may fail, but must leave no archive that is cut short: the machine would crash on it. It has a
  # shell of its own, because a bare "||" would also forgive the steps before it.
  COMMAND sh -c [["$@" || rm -f "$0"]] ${JAVA_CLASSES}.jsa
          ${UTF8_LOCALE} ${JAVA_FOLDER}/bin/java -Xmx64m -XX:+UseSerialGC -XX:TieredStopAtLevel=1 -Xlog:disable
          -XX:ArchiveClassesAtExit=${JAVA_CLASSES}.jsa -cp ${JAVA_CLASSES}.jar
          jp.velmora.pravutils.Rehearsal ${JAVA_CLASSES}/rehearsal
  COMMAND ${CMAKE_COMMAND} -E touch ${JAVA_CLASSES}.stamp
  DEPENDS ${JAVA_SOURCES}
  COMMENT "Compiling the Java side"
  VERBATIM)
add_custom_target(java_classes DEPENDS ${JAVA_CLASSES}.stamp)
