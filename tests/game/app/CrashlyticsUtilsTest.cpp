#include "game/app/CrashlyticsUtils.h"

#include <gtest/gtest.h>

#include "engine/java/Java.h"
#include "game/core/SystemData.h"
#include "game/core/UserData.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

TEST(CrashlyticsUtils, TellsWhoPlays) {
    const TestSave save;
    UserData::getInstance()->setRank(7);
    UserData::getInstance()->setLastUnlockedId(3);
    const ref<SystemData> system = SystemData::create();
    system->setDBVersion("2.0");
    const auto told = [] {
        java::forget();
        CrashlyticsUtils::setUserData();
        return java::asked();
    };
    std::vector<std::string> calls = {
        "CrashlyticsUtils.setIntForKey(\"rank\", 7)",
        "CrashlyticsUtils.setIntForKey(\"lastUnlockId\", 3)",
        "CrashlyticsUtils.setStringForKey(\"db_version\", \"2.0\")",
        "CrashlyticsUtils.setStringForKey(\"backupId\", \"\")",
    };
    EXPECT_EQ(told(), calls) << "no user id before there is a backup";

    system->setBackupId("ab12");
    calls.back() = "CrashlyticsUtils.setStringForKey(\"backupId\", \"ab12\")";
    calls.push_back("CrashlyticsUtils.setUserId(\"ab12\")");
    EXPECT_EQ(told(), calls);
}

}  // namespace
}  // namespace dov
