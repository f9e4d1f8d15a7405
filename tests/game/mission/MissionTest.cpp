/*
 * Tests the rules of orders without any screen: when an order is ready, what serving it takes and
 * pays, which order follows, and what remains after a failed write. The tests share a fixture that
 * fills the storehouse with what an order needs and then clears it through the mission manager.
 * Main orders run to an end, extra orders start over, and spot orders are replaced slot by slot
 * without repeating an open one.
 */
#include <gtest/gtest.h>

#include <set>

#include "engine/io/Settings.h"
#include "engine/java/Java.h"
#include "game/core/Events.h"
#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/mission/MissionManager.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/TutorialManager.h"
#include "game/restaurant/RecipeManager.h"
#include "tests/support/Record.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct Orders : testing::Test {
    static Foods& food(int id) { return *FoodManager::getInstance()->getFood(id); }
    // Builds an order from text fields; only the list of foods varies, and the rest is filler that
    // the record needs.
    static MissionSpot order(const char* foods) {
        return recordOf<MissionSpot>({{{"id", "1"},
                                       {"name", ""},
                                       {"desc", ""},
                                       {"reward_coin", "1"},
                                       {"reward_exp", "1"},
                                       {"need_foods", foods},
                                       {"chara_id", "1"}}});
    }
    /// Fills the storehouse with at least what an order asks for, and one more of each food.
    static void prepare(const MissionBase& mission) {
        // Never lowers a stock that is already larger. The extra piece leaves something over: an
        // order for 2 gets 3, so 1 remains after serving.
        for (const auto& [id, num] : mission.getStuffs())
            food(id).updateNum(std::max(food(id).getOwnNum(), num + 1));
    }
    // Returns false when no order is left, which is what ends the loop over the main orders below.
    bool serve(int type) {
        const MissionBase* mission = missions.getCurrentMission(type);
        if (!mission) return false;
        prepare(*mission);
        return missions.clearMission(*mission, type);
    }
    // Lists the order of all six slots; a slot that isn't open yet gives 0.
    std::vector<int> slots() {
        std::vector<int> ids;
        for (int slot = 1; slot <= 6; ++slot) ids.push_back(player.getSpotMissionId(slot));
        return ids;
    }

    // Members are built in the order they are declared, so the test's own save is in place before
    // the player and the missions are fetched.
    TestSave save;
    UserData& player = *UserData::getInstance();
    MissionManager& missions = *MissionManager::getInstance();
};

TEST_F(Orders, WaitForTheirFoods) {
    EXPECT_TRUE(order("").isReady());
    // Only "1001:2" is a pair. The "7" lacks a number and "5:1:3" has a part too many, so both are
    // skipped and two pieces of 1001 are enough.
    const MissionSpot two = order("1001:2,7,5:1:3");
    EXPECT_EQ(two.getStuffs().size(), 1u) << "only pairs of food and number count";
    for (const int num : {0, 1, 2}) {
        food(1001).updateNum(num);
        EXPECT_EQ(two.isReady(), num == 2);
    }
    // The loop left two of 1001, so it is the other dish that is missing: one food in stock
    // doesn't make up for another.
    EXPECT_FALSE(order("1001:1,1002:1").isReady());
    EXPECT_FALSE(order("9999:1").isReady()) << "there is no such dish";
}

TEST_F(Orders, AMainOrderPaysAndLeadsToTheNext) {
    const Mission* first = missions.getMainMission(1);
    ASSERT_EQ(missions.getCurrentMission(MissionManager::mainMission), first);
    EXPECT_FALSE(missions.clearMission(*first, MissionManager::mainMission)) << "there is no food yet";
    prepare(*first);
    // Puts the tutorial back by a step, to see that serving the order moves it on by itself.
    player.setTutorialStatus(TutorialManager::firstRewardClosed);  // as if the next step was never stored
    const int coins = player.getCoin();
    const int dish = first->getStuffs()[0].foodId;
    const int before = food(dish).getOwnNum();
    int paid = 0;
    // Adds up what the game announces, so a payment announced by a failed attempt would be noticed
    // as well.
    Listeners told;
    told.on(events::coinIncrease, [&](const auto& e) { paid += e.optionNum; });
    // The second function says what must hold after a failed write: no coins, no food taken, no
    // recipe, no announcement and still the first order. The checks below then look at the attempt
    // that went through.
    failEachWrite([&] { missions.clearMission(*first, MissionManager::mainMission); },
                  [&] {
                      return paid == 0 && player.getCoin() == coins && player.getMainMissionId() == 1 &&
                             food(dish).getOwnNum() == before &&
                             !RecipeManager::getInstance()->hasRecipe(first->getRewardRecipeId());
                  });
    EXPECT_EQ(player.getTutorialStatus(), TutorialManager::firstOrderCleared);
    EXPECT_EQ(paid, 15);
    EXPECT_EQ(player.getCoin(), coins + first->getRewardCoin());
    EXPECT_EQ(player.getExpTmp(), first->getRewardExp());
    // prepare() put in one more than the order takes, and that one is left.
    EXPECT_EQ(food(dish).getOwnNum(), 1);
    EXPECT_TRUE(RecipeManager::getInstance()->hasRecipe(first->getRewardRecipeId()));
    EXPECT_TRUE(player.needReceiveOrderForMainMission() && player.needReceiveOrderForExtraMission());
    EXPECT_EQ(missions.getCurrentMission(MissionManager::mainMission), missions.getMainMission(2));

    // Fills the stock again, so that the refusal can't come from missing food.
    prepare(*first);
    EXPECT_FALSE(missions.clearMission(*first, MissionManager::mainMission)) << "served already";
    EXPECT_FALSE(settings().getBool("ShopNewFlagCostume"));
    EXPECT_TRUE(serve(MissionManager::mainMission));
    EXPECT_TRUE(settings().getBool("ShopNewFlagCostume")) << "the second order opens the sale of costumes";
    while (serve(MissionManager::mainMission)) EXPECT_LT(player.getMainMissionId(), 1000);
    EXPECT_TRUE(missions.getIsAllMainMissionCleared());
}

TEST_F(Orders, ExtraOrdersBeginAnewAfterTheLast) {
    // Drops earlier calls, so that the last one asked for in the loop belongs to the order just
    // served.
    java::forget();
    int served = 0;
    int tickets = 0;
    while (player.getDidClearAllExtraOrder() == 0) {
        const MissionExtra* next = missions.getExtraMission(++served);
        ASSERT_EQ(missions.getCurrentMission(MissionManager::extraMission), next);
        ASSERT_NE(next, nullptr);
        tickets += next->getRewardTicketNum();
        // An extra order has to be received before it is served, and serving it must ask for the
        // next to be received.
        player.receivedOrderForExtraMission();
        ASSERT_TRUE(serve(MissionManager::extraMission));
        EXPECT_TRUE(player.needReceiveOrderForExtraMission());
        EXPECT_FALSE(player.needReceiveOrderForMainMission());
        EXPECT_NE(java::asked().back().find("order_" + std::to_string(served)), std::string::npos)
            << java::asked().back();
    }
    EXPECT_EQ(player.getTicket(), tickets);
    // After the last order the count returns to 1, although no order follows the last one in the
    // list.
    EXPECT_EQ(player.getExtraMissionId(), 1);
    EXPECT_EQ(missions.getExtraMission(served + 1), nullptr);
}

TEST_F(Orders, SpotOrdersAreNeverTwiceTheSame) {
    // Counts the different orders without the empty slots. If two slots held the same order, the
    // count would fall below the number of open slots.
    const auto open = [&] {
        const std::vector<int> ids = slots();
        std::set<int> different(ids.begin(), ids.end());
        different.erase(0);
        EXPECT_EQ(different.size(), missions.getSpotMissionNum());
        return static_cast<int>(different.size());
    };
    int most = open();
    // The slots are noted before each rank up, both at the start and after each round, so the body
    // can compare them with those after it. The loop ends when no further rank is given.
    for (std::vector<int> before = slots(); player.rankUp().rank > 0; before = slots()) {
        open();
        for (int slot = 0; slot < most; ++slot) EXPECT_EQ(slots()[slot], before[slot]);
        most = missions.getSpotMissionNum();
    }
    EXPECT_EQ(most, 6);
    for (int i = 0; i < 60; ++i) {
        // Goes round the slots: with six of them, 60 orders serve each slot ten times.
        const int slot = i % most + 1;
        const std::vector<int> before = slots();
        ASSERT_TRUE(serve(slot));
        std::vector<int> after = slots();
        // The new order may be none of those open before, and that includes the one just served.
        EXPECT_EQ(std::count(before.begin(), before.end(), after[slot - 1]), 0);
        // Puts the served order back into the copy, so that one comparison covers all the other
        // slots.
        after[slot - 1] = before[slot - 1];
        EXPECT_EQ(after, before) << "the other orders must stay";
    }
    EXPECT_EQ(AchievementManager::getInstance()->getAchievementData("free_mission_count")->getCurrentCount(),
              60);
}

TEST_F(Orders, AFailureLeavesTheSlotAsItWas) {
    const MissionBase& mission = *missions.getCurrentMission(1);
    prepare(mission);
    failEachWrite([&] { missions.clearMission(mission, 1); },
                  [&] { return missions.getCurrentMission(1) == &mission && mission.isReady(); });
    EXPECT_NE(missions.getCurrentMission(1), &mission);
}

TEST_F(Orders, TheBadgeCountsWhatCanBeServed) {
    EXPECT_EQ(missions.getReadyMissionCount(), 0);
    // Four orders get their foods, but how many count depends on the tutorial: one at first, three
    // at status 12.
    for (const int type : {1, 2, 7, 8}) prepare(*missions.getCurrentMission(type));
    EXPECT_EQ(missions.getReadyMissionCount(), 1) << "during the tutorial, only the main order counts";
    player.setTutorialStatus(12);
    EXPECT_EQ(missions.getReadyMissionCount(), 3);
}

}  // namespace
}  // namespace dov
