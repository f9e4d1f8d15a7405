# Writes ctest's list of test suites after each link of a test program.
# The leak check is off for suites named Jvm…, which start a JVM, and Gl…, which use the real graphics driver. It
# would report memory that belongs to the JVM or the driver.
execute_process(COMMAND ${CMAKE_COMMAND} -E env ASAN_OPTIONS=detect_leaks=0 ${TESTS} --gtest_list_tests
                OUTPUT_VARIABLE listing RESULT_VARIABLE result)
if(result)
  message(FATAL_ERROR "The test program can't list its tests: ${result}")
endif()
string(REGEX MATCHALL "(^|\n)[A-Za-z0-9_/]+\\." suites "${listing}")
set(text "")
foreach(suite IN LISTS suites)
  string(REGEX REPLACE "[\n.]" "" suite "${suite}")
  set(leaks 1)
  if(suite MATCHES "^(Jvm|Gl[A-Z])")
    set(leaks 0)
  endif()
  string(APPEND text
    "add_test(\"${AREA}/${suite}\" \"${TESTS}\" \"--gtest_filter=${suite}.*\" --gtest_brief=1)\n"
    "set_tests_properties(\"${AREA}/${suite}\" PROPERTIES TIMEOUT 300 WORKING_DIRECTORY \"${SOURCE}\" ENVIRONMENT "
    "\"TZ=JST-9;DOVRELIN_PACK=${PACK};ASAN_OPTIONS=detect_leaks=${leaks}:handle_segv=${leaks};"
    "UBSAN_OPTIONS=print_stacktrace=1;LSAN_OPTIONS=suppressions='${SOURCE}/tests/leaks.supp':print_suppressions=0\")\n")
endforeach()
file(WRITE ${OUTPUT} "${text}")
