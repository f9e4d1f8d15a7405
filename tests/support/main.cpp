#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

#include "tests/support/LogWatch.h"

int main(int argc, char** argv) {
    // ctest sets these values; a program started by hand needs them, too.
    setenv("TZ", "JST-9", 0);
    setenv("DOVRELIN_PACK", "build/pack", 0);
    tzset();
    testing::InitGoogleTest(&argc, argv);
    dov::tests::watchLog();
    return RUN_ALL_TESTS();
}
