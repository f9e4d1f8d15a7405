/*
 * Checks the rules behind the home's events without opening their scenes: when the farmer comes
 * and what his field holds, when world mode is introduced, and when a changed clock counts as
 * cheating. Each test writes the player's progress or a time, then asks the manager, whose answers
 * come from that stored state. Random choices are either fixed with a roll or repeated and checked
 * against a range.
 */
#include "engine/app/Clock.h"
#include "engine/io/Settings.h"
#include "game/core/OtherParameter.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/event/IllegalManager.h"
#include "game/event/VegeBonusManager.h"
#include "game/event/WorldModeManager.h"
#include "tests/game/event/Visiting.h"
#include "tests/support/Dice.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

using EventManagers = tests::Visiting;

TEST_F(EventManagers, TheFarmerComesAboutEverySixHours) {
    TimeData& times = *TimeData::getInstance();
    // The farmer is due only after the stored second: equal to now is too early, one second past
    // is enough.
    for (const auto& [next, isDue] : {std::pair{now(), false}, {now() - 1, true}}) {
        times.setNextVegeBonusTime(next);
        EXPECT_EQ(VegeBonusManager::canShowVegeBonus(), isDue);
    }
    // The time is drawn at random, so many draws are checked to lie within 20 seconds of six hours
    // (21600).
    for (int i = 0; i < 100; ++i) {
        VegeBonusManager::setNextVegeTime();
        EXPECT_LE(std::abs(times.getNextVegeBonusTime() - now() - 21600), 20);
    }
}

TEST_F(EventManagers, TheFarmerHasAFieldForEveryRankAndDrawsAmongThoseOfOne) {
    for (int rank = 1; rank <= OtherParameter::getInstance()->getStopLevel(); ++rank) {
        player().setRank(rank);
        const VegeBonusData game = VegeBonusManager::getBonusData();
        EXPECT_TRUE(game.stage && !game.foodIds.empty()) << rank;
    }
    player().setRank(20);
    // Rank 20 has at least two fields, and the roll decides between them; both must hold exactly
    // 300 food cells.
    for (const auto& [roll, stageId] : {std::pair{100, 1}, {37, 2}}) {
        rollNext(0, 100, roll);
        const ref<Stage> field = VegeBonusManager::getBonusData().stage;
        EXPECT_EQ(field->getId(), stageId);
        EXPECT_EQ(std::ranges::count(field->getCells(), Stage::food, &Stage::Cell::type), 300);
    }
    // A rank without a field yields a null stage, so callers have to test it before use.
    player().setRank(1000);
    EXPECT_FALSE(VegeBonusManager::getBonusData().stage);
}

TEST_F(EventManagers, AHarvestIsStoredWholeOrNotAtAll) {
    given({"foods 501 2"});
    // The harvest adds to the stock: 2 + 3 = 5 of food 501, and a first 510. A failure at either
    // food must leave the 2 untouched.
    failEachWrite([] { VegeBonusManager::storeHarvest({{501, 3}, {510, 1}}); },
                  [] { return stockOf(501) == 2; });
    EXPECT_EQ((std::pair{stockOf(501), stockOf(510)}), (std::pair{5, 1}));
}

TEST_F(EventManagers, WorldModeComesWithGoal8AndOrder16WaitsForIt) {
    const struct {
        int goal, order;
        // The talk is due at goal 8 while world mode is off. Order 16 is held back while the mode
        // is off, but order 15 is not.
        bool isOn, isTalkDue, doesOrderWait;
    } cases[] = {{7, 15, false, false, false},
                 {7, 16, false, false, true},
                 {8, 15, false, true, false},
                 {9, 20, true, false, false}};
    for (const auto& [goal, order, isOn, isTalkDue, doesOrderWait] : cases) {
        player().setLastUnlockedId(goal);
        player().setMainMissionId(order);
        player().changeWorldModeFlag(isOn);
        EXPECT_EQ(WorldModeManager::shouldShowWorldEvent(), isTalkDue) << goal;
        EXPECT_EQ(WorldModeManager::suspendMainEvent(), doesOrderWait) << order;
    }
}

TEST_F(EventManagers, AClockTurnedBackIsRemembered) {
    // Gives the manager a time to compare with before the clock is turned back.
    TimeManager::getInstance();
    frame();
    // Both offsets count from startOfClock. Five minutes back is tolerated; 602 seconds back
    // raises the warning.
    for (const auto& [seconds, isCheat] : {std::pair{-300, false}, {-602, true}}) {
        deviceClock::hold(startOfClock + seconds);
        TimeManager::getInstance()->requestTimestamp();
        frame();
        EXPECT_EQ(IllegalManager::shouldShowTimeWarning(), isCheat) << seconds;
    }
    // Reads the settings from storage again, so a flag kept only in memory would be lost here.
    settings().load();
    EXPECT_TRUE(IllegalManager::shouldShowTimeWarning()) << "the warning must survive a kill";
    IllegalManager::changeTimeWarningFlag(false);
    EXPECT_FALSE(IllegalManager::shouldShowTimeWarning());
}

}  // namespace
}  // namespace dov
