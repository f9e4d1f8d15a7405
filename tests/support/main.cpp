#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

#include "tests/support/LogWatch.h"

int main(int argc, char** argv) {
    // The values that ctest sets, for a program started by hand.
    setenv("TZ", "JST-9", 0);
    setenv("DOVRELIN_PACK", "build/pack", 0);
    tzset();
    testing::InitGoogleTest(&argc, argv);
    dov::tests::watchLog();
    return RUN_ALL_TESTS();
}
