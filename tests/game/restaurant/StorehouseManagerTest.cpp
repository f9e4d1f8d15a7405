/*
 * Checks how the storehouse splits foods into stacks, how its places are counted and bought, and
 * how stacks are sold. The tests set the owned number of a food directly and then read the stacks
 * derived from it.
 */
#include "game/restaurant/StorehouseManager.h"

#include <gtest/gtest.h>

#include "game/core/Events.h"
#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/progress/AchievementManager.h"
#include "game/restaurant/Events.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

using Storehouse = StorehouseManager;

struct Stacks : testing::Test {
    static Foods& food(int id) { return *FoodManager::getInstance()->getFood(id); }
    static std::vector<int> sizes(const std::vector<Storehouse::Stack>& stacks) {
        std::vector<int> nums;
        for (const auto& stack : stacks) nums.push_back(stack.num);
        return nums;
    }
    TestSave save;
    UserData& player = *UserData::getInstance();
};

TEST_F(Stacks, HoldUpTo99) {
    // Full stacks come first and the rest last, so 199 becomes 99, 99 and 1. A food with none left
    // takes no place.
    const std::pair<int, std::vector<int>> cases[] = {
        {0, {}}, {99, {99}}, {100, {99, 1}}, {198, {99, 99}}, {199, {99, 99, 1}}};
    for (const auto& [num, stacks] : cases) {
        food(501).updateNum(num);
        EXPECT_EQ(sizes(Storehouse::getFoodsForStorehouse()), stacks);
    }
}

TEST_F(Stacks, HavePlacesThatCanBeBought) {
    // Twelve full stacks fill the places of the start exactly. A single piece of another food then
    // needs a thirteenth, since foods don't share a stack.
    food(501).updateNum(99 * 12);
    EXPECT_FALSE(Storehouse::isOverflow());
    food(502).updateNum(1);
    EXPECT_TRUE(Storehouse::isOverflow());
    EXPECT_EQ(Storehouse::getNeedDia(), 3);
    EXPECT_TRUE(Storehouse::levelup());
    EXPECT_FALSE(Storehouse::isOverflow());
    EXPECT_EQ(Storehouse::getNeedDia(), 4);
    while (Storehouse::canExpand()) ASSERT_TRUE(Storehouse::levelup());
    // Twelve purchases after the first twelve places would give 24, but the total of 156 shows
    // that places come by the dozen or more.
    EXPECT_EQ(Storehouse::getPlaceNum(), 13 * 12);
    EXPECT_EQ(Storehouse::getNeedDia(), 0);
    EXPECT_FALSE(Storehouse::levelup());
}

TEST_F(Stacks, AreSoldTogether) {
    food(501).updateNum(100);
    food(502).updateNum(3);
    // Only food 501 is listed, so the three pieces of 502 must survive the sale.
    const auto stacks = Storehouse::makeFoodsListForStorehouse({&food(501)});
    const int coins = player.getCoin();
    const int price = food(501).getCoinServe() * 100;
    int icons = 0;
    int sales = 0;
    Listeners told;
    told.on(events::coinIncrease, [&](const auto& e) { icons = e.optionNum; });
    told.on(events::storehouseSell, [&] { ++sales; });
    // Coins, foods and the event must agree after each failed write, so listeners hear of a sale
    // only once it is stored.
    failEachWrite([&] { Storehouse::sell(stacks); },
                  [&] { return food(501).getOwnNum() == 100 && player.getCoin() == coins && sales == 0; });
    EXPECT_EQ(player.getCoin(), coins + price);
    EXPECT_EQ(AchievementManager::getInstance()->getAchievementData("total_sell_coin")->getCurrentCount(),
              price);
    EXPECT_EQ(food(501).getOwnNum(), 0);
    EXPECT_EQ(food(502).getOwnNum(), 3);
    // The 100 pieces made two stacks, 99 and 1, and the event counts stacks.
    EXPECT_EQ(icons, 2);
    EXPECT_EQ(sales, 1);
    EXPECT_FALSE(Storehouse::sell(stacks)) << "the foods are already sold";
    EXPECT_EQ(player.getCoin(), coins + price);
}

}  // namespace
}  // namespace dov
