/*
 * Calls Java methods where no Java machine runs, and checks the written record of the calls and
 * the answers prepared by tests.
 */
#include "engine/java/Java.h"

#include <gtest/gtest.h>

using namespace dov;

namespace {

constexpr java::Class ads{"jp/velmora/pravutils/AdmobManager"};

TEST(Java, WithoutMachineCallsAreOnlyWrittenDown) {
    // The record and the answers are shared by the whole process, so each test starts by clearing
    // them.
    java::forget();
    const char* const noText = nullptr;
    EXPECT_FALSE(ads.call("post", "狸鍋🍲", noText, true, 3, 1.5f));
    EXPECT_FALSE(ads.ask<bool>("canShow"));
    EXPECT_EQ(ads.ask<int>("count"), 0);
    EXPECT_EQ(ads.ask<std::string>("name"), "");
    // The record shortens the class to the part after the last slash, writes a null text without
    // quotes and gives floats two decimals.
    const std::vector<std::string> calls = {"AdmobManager.post(\"狸鍋🍲\", null, true, 3, 1.50)",
                                            "AdmobManager.canShow()", "AdmobManager.count()",
                                            "AdmobManager.name()"};
    EXPECT_EQ(java::asked(), calls);
}

TEST(Java, TestsCanAnswer) {
    java::forget();
    java::answerWith("AdmobManager", "canShow", true);
    // An answer without a value makes a plain call succeed, where it would otherwise return false.
    java::answerWith("AdmobManager", "show");
    EXPECT_TRUE(ads.ask<bool>("canShow"));
    EXPECT_TRUE(ads.call("show", 2));
    java::forget();
    EXPECT_FALSE(ads.ask<bool>("canShow"));
}

}  // namespace
