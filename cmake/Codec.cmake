# SQLite with a page codec, which encrypts the save. An npm package contains the source as one C file. Compiling it
# takes half a minute, so all build folders share one static library.
set(CODEC_SOURCE ${CMAKE_SOURCE_DIR}/node_modules/better-sqlite3-multiple-ciphers/deps/sqlite3)
set(CODEC_FOLDER ${CMAKE_SOURCE_DIR}/build/codec)
set(CODEC_LIBRARY ${CODEC_FOLDER}/libsqlite_codec.a)
if(NOT EXISTS ${CODEC_SOURCE}/sqlite3.c)
  message(FATAL_ERROR "node_modules is missing: ./play and ./check install it (npm ci --ignore-scripts)")
endif()
file(MAKE_DIRECTORY ${CODEC_FOLDER})
add_custom_command(
  OUTPUT ${CODEC_LIBRARY}
  COMMAND ${CMAKE_COMMAND} -E env CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1
          ${CCACHE} ${CMAKE_C_COMPILER} -O2 -fPIC -w -DSQLITE_TEMP_STORE=2 -DSQLITE_OMIT_LOAD_EXTENSION
          -DSQLITE_DQS=0 -DSQLITE_DEFAULT_FOREIGN_KEYS=0 -DSQLITE_THREADSAFE=1
          -c ${CODEC_SOURCE}/sqlite3.c -o ${CODEC_FOLDER}/sqlite3.o
  COMMAND ${CMAKE_AR} rcs ${CODEC_LIBRARY} ${CODEC_FOLDER}/sqlite3.o
  DEPENDS ${CODEC_SOURCE}/sqlite3.c
  COMMENT "Compiling SQLite with its page codec")
add_custom_target(build_codec DEPENDS ${CODEC_LIBRARY})
add_library(sqlite_codec INTERFACE)
add_dependencies(sqlite_codec build_codec)
target_link_libraries(sqlite_codec INTERFACE ${CODEC_LIBRARY})
target_include_directories(sqlite_codec SYSTEM INTERFACE ${CODEC_SOURCE})
