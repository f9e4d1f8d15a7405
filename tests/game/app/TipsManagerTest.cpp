/*
 * Checks that tips become due by rank, are shown one per call and are remembered as seen in the
 * player's data.
 */
#include "game/app/TipsManager.h"

#include "game/core/UserData.h"
#include "game/ui/BaseScene.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

using TipsManagerTest = GameTest;

TEST_F(TipsManagerTest, ShowsEachTipOnceFromItsRankOn) {
    UserData& player = *UserData::getInstance();
    show(Scene::with<BaseScene>());
    int closed = 0;
    const auto read = [&](const char* title) {
        EXPECT_TRUE(TipsManager::shouldShowTips());
        TipsManager::showTips([&] { ++closed; });
        wait(0.5);
        EXPECT_TRUE(sees(title));
        back();
        wait(0.5);
    };
    player.setRank(1);
    EXPECT_FALSE(TipsManager::shouldShowTips());
    player.setRank(3);
    read("ネギとにんじん");
    EXPECT_EQ(player.getLastSeenTipsRank(), 2);
    read("サブオーダー");
    EXPECT_FALSE(TipsManager::shouldShowTips());

    // With no tip left, the callback must still run, and at once: the two tips read before and
    // this call make 3.
    TipsManager::showTips([&] { ++closed; });
    EXPECT_EQ(closed, 3);
    EXPECT_EQ(player.getLastSeenTipsRank(), 3);
}

}  // namespace
}  // namespace dov
