/*
 * Checks the ready-made players that a tester can start from: each named one must leave the game
 * open to play, an existing save must stay as it is, and a faulty line must be refused.
 * beginAsPlayer() reports a refusal as text, while load() and apply() throw.
 */
#include "desktop/PreparedPlayer.h"

#include "desktop/GameCommands.h"
#include "engine/io/Files.h"
#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/mission/MissionManager.h"
#include "game/progress/UnlockManager.h"
#include "game/restaurant/StorehouseManager.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

struct PreparedPlayers : GameTest, testing::WithParamInterface<const char*> {};

TEST_P(PreparedPlayers, AreFreeToPlay) {
    // An empty answer means success.
    EXPECT_EQ(beginAsPlayer(GetParam()), "");
    EXPECT_GT(UserData::getInstance()->getRank(), 1);
    EXPECT_NE(MissionManager::getInstance()->getCurrentMission(MissionManager::firstSpot), nullptr);
    EXPECT_FALSE(StorehouseManager::isOverflow());
    EXPECT_FALSE(UnlockManager::isReached());
}
INSTANTIATE_TEST_SUITE_P(, PreparedPlayers, testing::Values("early", "middle", "late"));

using PreparedPlayer = GameTest;

TEST_F(PreparedPlayer, NeverTouchesASaveThatIsThere) {
    UserData::getInstance()->setCoin(7);
    EXPECT_NE(beginAsPlayer("late"), "");
    UserData::getInstance()->setTutorialStatus(1);
    EXPECT_THROW(preparedPlayer::load("late"), std::runtime_error);
    // Both refusals must come before anything is written, so the 7 coins are still there.
    EXPECT_EQ(UserData::getInstance()->getCoin(), 7);
}

TEST_F(PreparedPlayer, ALineThatMakesNoSenseIsRefused) {
    for (const char* line :
         {"coins 5", "rank", "rank many", "rank 3 4", "foods 499 1", "like nobody", "install 5"})
        EXPECT_THROW(preparedPlayer::apply(line), std::runtime_error) << line;
    // The range 1..2 and the single 501 make three foods, and the text after # is ignored.
    preparedPlayer::apply("foods 1..2,501 4  # a comment");
    EXPECT_EQ(FoodManager::getInstance()->getHoldingResources(false).size(), 3u);
}

}  // namespace
}  // namespace dov
