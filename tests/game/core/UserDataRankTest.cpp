/*
 * Checks how the player advances: ranks and their rewards, experience, the title, and hunt points.
 * The tests put the player into a state with plain setters, make one call, and compare the stored
 * values with the events heard. The last rank comes from the stop level in the parameters, so the
 * tests follow the table. Two tests also let writes fail, to show that values which belong
 * together change together.
 */
#include <gtest/gtest.h>

#include <limits>

#include "engine/io/Settings.h"
#include "game/core/Events.h"
#include "game/core/FoodManager.h"
#include "game/core/OtherParameter.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "tests/support/GameTest.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

// Adds up the experience announced and counts the hunt point events. Both totals run on through a
// test unless it resets them.
struct Advance : GameTest {
    Advance() {
        heard.on(events::expUpdated, [this](const events::Increase& e) { earned += e.num; });
        heard.on(events::huntPointIncrease, [this] { ++pointEvents; });
    }
    UserData& player = *UserData::getInstance();
    const int lastRank = OtherParameter::getInstance()->getStopLevel();
    int earned = 0;
    int pointEvents = 0;
    Listeners heard;
};

TEST_F(Advance, ClimbsToTheLastRankAndStaysThere) {
    player.setDiamond(0);
    int rewards = 0;
    for (int rank = 2; rank <= lastRank; ++rank) {
        // Clears the flags of the rank before, so that the two flag checks below speak for this
        // rank alone.
        settings().removeAll();
        // Starting below the full 3 makes the refill visible and gives each rank-up a reason to
        // send its event.
        player.setHuntPoint(1);
        player.setExpTmp(7);
        const UserData::RankupData& news = player.rankUp();
        rewards += UserData::getRankTable(rank).rewardDia;
        ASSERT_EQ(player.getRank(), rank);
        EXPECT_EQ(news.rank, rank) << "rankup_data.json lacks a rank";
        EXPECT_EQ(player.getDiamond(), rewards);
        EXPECT_EQ(player.getHuntPoint(), 3);
        // Pending experience is carried through a rank-up, except on reaching the last rank, where
        // it has no further use.
        EXPECT_EQ(player.getExpTmp(), rank == lastRank ? 0 : 7);
        EXPECT_EQ(settings().getBool("ShopNewFlagRecipe"), !news.newRecipes.empty()) << rank;
        EXPECT_EQ(settings().getBool("ShopNewFlagTrap"), !news.newTraps.empty()) << rank;
    }
    // Going from rank 2 to the last one takes one step fewer than there are ranks.
    EXPECT_EQ(pointEvents, lastRank - 1);
    EXPECT_GT(rewards, 0);

    // At the top rankUp changes nothing and returns data with rank 0.
    EXPECT_EQ(player.rankUp().rank, 0);
    EXPECT_EQ(player.getRank(), lastRank);
    EXPECT_EQ(player.getDiamond(), rewards) << "the last rank pays once";
    player.rankDown();
    EXPECT_EQ(player.getRank(), lastRank - 1);
}

TEST_F(Advance, ARankIsReachedWithAllThatBelongsToIt) {
    player.setHuntPoint(1);
    player.setDiamond(0);
    // The second function describes what a failed attempt must leave behind: no rank, refill,
    // reward, event or shop flag.
    failEachWrite([&] { player.rankUp(); },
                  [&] {
                      return player.getRank() == 1 && player.getHuntPoint() == 1 &&
                             player.getDiamond() == 0 && pointEvents == 0 &&
                             !settings().getBool("ShopNewFlagRecipe");
                  });
    // Rank 2 and not more: the failed attempts have left no advance behind.
    EXPECT_EQ(player.getRank(), 2);
}

TEST_F(Advance, ExperienceGoesWhereItCounts) {
    struct Case {
        bool isLastRank, isRewarded;
        int tmp, forTickets, forTicketsTmp, told;
    };
    // Below the last rank the 5 points go to the pending experience, and also to the ticket count
    // once the final reward is unlocked. At the last rank they go to the pending ticket count, or
    // without the reward nowhere, and then 0 is announced.
    const Case cases[] = {{false, false, 5, 0, 0, 5},
                          {false, true, 5, 5, 0, 5},
                          {true, false, 0, 0, 0, 0},
                          {true, true, 0, 0, 5, 5}};
    for (const Case& c : cases) {
        SCOPED_TRACE(testing::Message() << c.isLastRank << c.isRewarded);
        player.setRank(c.isLastRank ? lastRank : lastRank - 1);
        player.setDidUnlockFinalGoalReward(c.isRewarded);
        // The player is shared by the cases, so whatever the last one added has to be cleared.
        player.setExpTmp(0);
        player.setExpForLevelStop(0);
        player.setExpForLevelStopTmp(0);
        earned = 0;
        // The call reports success even where the points have nowhere to go.
        EXPECT_TRUE(player.increaseExp(5));
        EXPECT_EQ(player.getExpTmp(), c.tmp);
        EXPECT_EQ(player.getExpForLevelStop(), c.forTickets);
        EXPECT_EQ(player.getExpForLevelStopTmp(), c.forTicketsTmp);
        EXPECT_EQ(earned, c.told);
    }
}

TEST_F(Advance, TheGaugeSpansOneRank) {
    const int second = UserData::getNeedExp(2);
    player.setRank(2);
    // Experience is a running total, while the gauge starts at zero for each rank: a total 10
    // above the need of rank 2 shows as 10.
    player.setExp(second + 10);
    EXPECT_EQ(player.getExpInGage(), 10);
    EXPECT_EQ(player.getNeedExpInGage(), UserData::getNeedExp(3) - second);
    // Both ends of the gauge then come from the last row, so their difference is 0. getRankTable
    // instead answers with an empty row.
    player.setRank(1000);
    EXPECT_EQ(player.getNeedExpInGage(), 0) << "past the end of the table, the last row applies";
    EXPECT_EQ(UserData::getRankTable(1000).rank, 0);
}

TEST_F(Advance, TheTitleGrowsWithTheDishes) {
    const std::string first = player.getRankName();
    EXPECT_FALSE(first.empty());
    FoodManager::getInstance()->getFood(1001)->addNum();
    EXPECT_NE(player.getRankName(), first);
    std::string beforeTheLastDish;
    for (Foods* dish : FoodManager::getInstance()->getAllDishes()) {
        // Keeps the title from before each addition; after the loop it is the one held with a
        // single addition still to come.
        beforeTheLastDish = player.getRankName();
        dish->addNum();
        ASSERT_FALSE(player.getRankName().empty()) << "with dish " << dish->getId();
    }
    EXPECT_NE(player.getRankName(), beforeTheLastDish) << "the last title is for all dishes";
}

TEST_F(Advance, HuntPointsComeBackOneAfterTheOther) {
    const int64_t now = TimeManager::getInstance()->getCurrentTime();
    const auto used = [] { return TimeData::getInstance()->getHuntPointUsedTime(); };
    // Recovery works with status 12; the end of the test shows that it does not with 11.
    player.setTutorialStatus(12);
    // A point returns only when more than 3600 s have passed, and the time of use moves by 3600
    // for each point given. After 10000 s two points are back and 2800 s count towards the third.
    // With 1 point only two are missing, so the time moves by 7200 however long the wait was. A
    // use in the future changes nothing.
    const std::tuple<int, int, int, int> cases[] = {
        // hunt points, seconds since the first was used, points afterwards, seconds added to the time of use
        {2, 3600, 2, 0},      {2, 3601, 3, 3600}, {0, 10000, 2, 7200}, {0, 10801, 3, 10800},
        {1, 999999, 3, 7200}, {3, 999999, 3, 0},  {0, -500, 0, 0},
    };
    for (const auto& [before, seconds, after, moved] : cases) {
        SCOPED_TRACE(testing::Message() << before << " points, " << seconds << " s");
        player.setHuntPoint(before);
        TimeData::getInstance()->setHuntPointUsedTime(now - seconds);
        player.checkAndAcquireHuntPoint();
        EXPECT_EQ(player.getHuntPoint(), after);
        EXPECT_EQ(used(), now - seconds + moved);
    }
    player.setTutorialStatus(11);
    player.setHuntPoint(0);
    TimeData::getInstance()->setHuntPointUsedTime(now - 9999);
    player.checkAndAcquireHuntPoint();
    EXPECT_EQ(player.getHuntPoint(), 0) << "not in the tutorial";
}

TEST_F(Advance, HuntPointsAreSpentAndGiven) {
    const int64_t now = TimeManager::getInstance()->getCurrentTime();
    player.setHuntPoint(3);
    // The count and the time of use must be stored together; a time of 0 means that none was set.
    failEachWrite(
        [&] { player.useHuntPoint(); },
        [&] { return player.getHuntPoint() == 3 && !TimeData::getInstance()->getHuntPointUsedTime(); });
    EXPECT_EQ(player.getHuntPoint(), 2);
    EXPECT_EQ(TimeData::getInstance()->getHuntPointUsedTime(), now);
    EXPECT_EQ(player.getHuntPointLeftTime(), 3600);
    // Moved back by 100 s so that a restarted wait would show: it would have 3600 s left and not
    // 3500.
    TimeData::getInstance()->setHuntPointUsedTime(now - 100);
    EXPECT_TRUE(player.useHuntPoint());
    EXPECT_TRUE(player.useHuntPoint());
    EXPECT_FALSE(player.useHuntPoint());
    EXPECT_EQ(player.getHuntPoint(), 0);
    EXPECT_EQ(player.getHuntPointLeftTime(), 3500) << "only the first point used starts the time";
    // The gift stops at 3 points and leaves the time of use as it was.
    player.increaseHuntPoint(9, false);
    EXPECT_EQ(player.getHuntPoint(), 3);
    EXPECT_EQ(player.getHuntPointLeftTime(), 3500);
}

}  // namespace
}  // namespace dov
