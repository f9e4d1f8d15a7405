/*
 * Checks that a purchase happens completely or not at all: price, goods and the sale event go
 * together, and a refusal or a failed write changes nothing. The fixture gives the player a high
 * rank and plenty of money, goods() finds an item on a shelf, and buy() pays for it in its
 * currency. failEachWrite() runs an action against failing writes, compares the state after each
 * failure and ends with the action done once. Presents, resting places and coin packs are tested
 * for the amounts they give.
 */
#include <gtest/gtest.h>

#include "game/core/CostumeManager.h"
#include "game/core/Events.h"
#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/hunt/HuntItemManager.h"
#include "game/restaurant/CookingItemManager.h"
#include "game/restaurant/RecipeManager.h"
#include "game/services/AdManager.h"
#include "game/shop/DiaPayment.h"
#include "game/shop/Events.h"
#include "game/shop/ShopManager.h"
#include "game/trap/TrapManager.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct Purchase : testing::Test {
    Purchase() {
        // Rank and unlock id are high enough for the goods bought below, so a test that wants a
        // refusal lowers one of them itself.
        player.setRank(50);
        player.setLastUnlockedId(99);
        player.setCoin(1000000);
        player.setDiamond(1000);
        heard.on(events::shopAfterBuy, [this] { ++sales; });
        heard.on(events::coinIncrease, [this](const auto& e) { flyingCoins = e.optionNum; });
    }
    // Ids count separately on each shelf, so the shelf has to be selected before the lookup, and
    // it stays selected. The id must exist, as the result is dereferenced at once.
    static const ShopContent& goods(ShopType type, int id) {
        ShopManager::getInstance()->setShopType(type);
        return *ShopManager::getInstance()->getShopContent(id);
    }
    // Goods for coins take their price inside purchase(). Goods for diamonds refuse a bare
    // purchase(), so they are bought in the callback of payWithDia(), which undoes the payment if
    // the callback returns false.
    static bool buy(const ShopContent& goods) {
        if (!goods.isPaidInDia()) return goods.purchase();
        return payWithDia(goods.getPrice(), "", "", [&] { return goods.purchase(); });
    }
    // Declared first, so it is built before the player is looked up and destroyed after the
    // listeners.
    TestSave save;
    UserData& player = *UserData::getInstance();
    Listeners heard;
    int sales = 0;
    int flyingCoins = 0;
};

TEST_F(Purchase, PriceAndGoodsGoTogether) {
    struct Case {
        ShopType type;
        // coins and dia are costs, so a gain is negative; before and after are what owned()
        // returns around the purchase.
        int id, coins, dia, before, after;
        int (*owned)();
    };
    // A hunt item that isn't owned has level -1 and starts at 0, while traps and cooking tools go
    // from 0 to 1. Bought coins don't count in getCoinTotal(), so the coin pack has 0 on both
    // sides.
    const Case cases[] = {
        {ShopTypeFood, 1, 300, 0, 0, 10,
         [] { return FoodManager::getInstance()->getFood(501)->getOwnNum(); }},
        {ShopTypeHunt, 2, 300, 0, -1, 0,
         [] { return HuntItemManager::getInstance()->getHuntItem(2)->getLevel(); }},
        {ShopTypeTrap, 1, 530, 0, 0, 1, [] { return TrapManager::getInstance()->getTrap(1)->getLevel(); }},
        {ShopTypeCooking, 3, 3000, 0, 0, 1,
         [] { return CookingItemManager::getInstance()->getCookingItem(3)->getLevel(); }},
        {ShopTypeRecipe, 1, 200, 0, 0, 1, [] { return int{RecipeManager::getInstance()->hasRecipe(4)}; }},
        {ShopTypeRedcow, 2, 0, 15, 0, 6, [] { return UserData::getInstance()->getRedcow(); }},
        {ShopTypeCoin, 3, -3750, 30, 0, 0, [] { return UserData::getInstance()->getCoinTotal(); }},
        {ShopTypeRest, 1, 0, 3, 0, 1, [] { return UserData::getInstance()->getRestLevel(); }},
        {ShopTypeCostume, 7, 0, 60, 0, 1,
         [] { return int{CostumeManager::getInstance()->getCostume(11)->isOwn()}; }},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(testing::Message() << "shelf " << c.type);
        const ShopContent& sold = goods(c.type, c.id);
        // Read anew for each case, because the purchases before have already changed both.
        const int coins = player.getCoin();
        const int dia = player.getDiamond();
        // The event must come once for the purchase that is stored, and not for a try that was
        // undone.
        sales = 0;
        failEachWrite([&] { buy(sold); },
                      [&] {
                          return player.getCoin() == coins && player.getDiamond() == dia &&
                                 c.owned() == c.before && sales == 0;
                      });
        // For the coin pack this is coins - (-3750), a gain of 3750.
        EXPECT_EQ(player.getCoin(), coins - c.coins);
        EXPECT_EQ(player.getDiamond(), dia - c.dia);
        EXPECT_EQ(c.owned(), c.after);
        EXPECT_EQ(sales, 1);
    }
}

TEST_F(Purchase, IsRefusedWithoutATrace) {
    // sales isn't reset between the checks, so a single purchase that slips through also fails the
    // later ones.
    const auto isRefused = [this](const ShopContent& sold) {
        const int coins = player.getCoin();
        const int dia = player.getDiamond();
        return !buy(sold) && player.getCoin() == coins && player.getDiamond() == dia && sales == 0;
    };
    const ShopContent& onions = goods(ShopTypeFood, 2);
    player.setCoin(299);
    EXPECT_FALSE(onions.canBuy());
    EXPECT_TRUE(isRefused(onions)) << "a coin is missing";
    // The full price of 300 is there again, so the rank is what refuses this time.
    player.setCoin(300);
    player.setRank(9);
    EXPECT_TRUE(isRefused(onions)) << "the rank is too low";
    player.setDiamond(14);
    EXPECT_TRUE(isRefused(goods(ShopTypeRedcow, 2))) << "a diamond is missing";
    player.setDiamond(500);
    EXPECT_TRUE(isRefused(goods(ShopTypeRest, 2))) << "level 1 must be bought first";
    // 94 + 6 = 100 is one more than the 99 a player can have, and a pack isn't cut down to fit.
    player.setRedcow(94);
    EXPECT_TRUE(isRefused(goods(ShopTypeRedcow, 2))) << "six more don't fit";
    // The ids of goods and contents differ: goods 7 hold costume 11, and goods 1 on the recipe
    // shelf hold recipe 4.
    CostumeManager::getInstance()->getCostume(11)->buy();
    EXPECT_TRUE(isRefused(goods(ShopTypeCostume, 7))) << "the player already has the costume";
    RecipeManager::getInstance()->buyRecipe(4);
    EXPECT_TRUE(isRefused(goods(ShopTypeRecipe, 1))) << "the player already has the recipe";
}

TEST_F(Purchase, GoodsForDiaAreNeverHandedOverUnpaid) {
    const ShopContent& pack = goods(ShopTypeRedcow, 2);
    const auto once = [&] { return pack.purchase(); };
    EXPECT_FALSE(pack.purchase());
    EXPECT_FALSE(payWithDia(pack.getPrice() - 1, "", "", once));
    // One payment covers one pack. The second call is refused, which makes the callback return
    // false, and then the first pack is taken back with the payment.
    EXPECT_FALSE(payWithDia(pack.getPrice(), "", "", [&] { return once() && once(); }));
    EXPECT_FALSE(payWithDia(pack.getPrice(), "", "", [] { return false; }));
    EXPECT_FALSE(pack.purchase()) << "a payment that was undone buys nothing later";
    EXPECT_EQ(player.getRedcow(), 0);
    EXPECT_EQ(player.getDiamond(), 1000);
}

TEST_F(Purchase, PresentsComeWithTheirMarks) {
    // The redcows and the mark of the first bonus must be stored together: one without the other
    // would give the present twice or not at all. The second call finds the mark and leaves the 3
    // redcows as they are.
    failEachWrite([] { ShopManager::giveRedcowBonus(); },
                  [&] { return player.getRedcow() == 0 && player.canGetRedcowFirstBonus(); });
    EXPECT_FALSE(ShopManager::giveRedcowBonus());
    EXPECT_EQ(player.getRedcow(), 3);

    AdManager::getInstance()->setDiashopRewardAdDiaNum(4);
    failEachWrite([] { ShopManager::giveVideoReward(); }, [&] { return player.getDiamond() == 1000; });
    EXPECT_EQ(player.getDiamond(), 1004);
}

TEST_F(Purchase, BetterPlacesToRestComeOneAfterTheOther) {
    const int seconds[] = {3000, 2400, 1800};
    EXPECT_EQ(player.getHuntPointNeedSec(), 3600);
    for (int level = 1; level <= 3; ++level) {
        // Level 3 is the last, so it has no next one to look up. Below it the next level must be
        // locked until this one is bought.
        EXPECT_TRUE(level == 3 || goods(ShopTypeRest, level + 1).getIsLocked());
        EXPECT_TRUE(buy(goods(ShopTypeRest, level)));
        EXPECT_TRUE(goods(ShopTypeRest, level).isMaxLevel());
        // Each level takes 600 seconds off the 3600 that apply without one, so level 1 is
        // seconds[0] = 3000.
        EXPECT_EQ(player.getHuntPointNeedSec(), seconds[level - 1]);
    }
    player.setRestLevel(4);
    EXPECT_EQ(player.getHuntPointNeedSec(), 3600) << "the shop has no such level";
}

TEST_F(Purchase, CoinPacksGrowWithTheHuntingGrounds) {
    player.setCoin(0);
    const ShopContent& handful = goods(ShopTypeCoin, 1);
    int coins = 0;
    // Home 3 after home 5 still gives 1100, so going back doesn't shrink the pack, and home 21
    // gives no more than 20.
    const std::pair<int, int> packs[] = {{0, 500}, {5, 1100}, {3, 1100}, {20, 15500}, {21, 15500}};
    for (const auto& [home, num] : packs) {
        player.updateHomeId(home);
        EXPECT_TRUE(buy(handful));
        // The expected sum grows inside the check: 500, 1600, 2700, 18200, 33700.
        EXPECT_EQ(player.getCoin(), coins += num) << home;
        // The number of flying coins belongs to the pack and not to its worth: it stays 5 from 500
        // to 15500 coins.
        EXPECT_EQ(flyingCoins, 5);
    }
    EXPECT_TRUE(buy(goods(ShopTypeCoin, 4)));
    EXPECT_EQ(flyingCoins, 20);
}

}  // namespace
}  // namespace dov
