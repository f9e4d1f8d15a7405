/*
 * Checks what the shelves of the shop hold and how goods describe themselves: their order, locks,
 * marks for new goods, prices by level, wording and room for packs. Many cases take the loaded
 * goods from ShopManager::getShopContentsByType() and change the player's rank, unlock id or owned
 * levels to see the same goods react. Where a special row is needed, recordOf() builds goods from
 * a MasterDataRow written in the test. Some cases rely on the position of goods on a shelf, such
 * as the second trap, so a change in the order of the data affects them.
 */
#include <gtest/gtest.h>

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/io/Files.h"
#include "engine/io/Settings.h"
#include "game/core/UserData.h"
#include "game/hunt/HuntItemManager.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/progress/UnlockManager.h"
#include "game/restaurant/CookingItem.h"
#include "game/shop/Events.h"
#include "game/shop/ShopCoin.h"
#include "game/shop/ShopCooking.h"
#include "game/shop/ShopCostume.h"
#include "game/shop/ShopFood.h"
#include "game/shop/ShopHunt.h"
#include "game/shop/ShopManager.h"
#include "game/shop/ShopRecipe.h"
#include "game/shop/ShopRedcow.h"
#include "game/shop/ShopTrap.h"
#include "game/trap/TrapManager.h"
#include "tests/support/Record.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

// ShopTypeNone is left out, because it has no goods and stays locked.
constexpr ShopType shelves[] = {ShopTypeFood,   ShopTypeHunt, ShopTypeTrap, ShopTypeCooking, ShopTypeRecipe,
                                ShopTypeRedcow, ShopTypeCoin, ShopTypeRest, ShopTypeCostume};

struct Shelves : testing::Test {
    static size_t countOf(ShopType type) { return ShopManager::getShopContentsByType(type).size(); }
    TestSave save;
    UserData& player = *UserData::getInstance();
    ShopManager& shop = *ShopManager::getInstance();
};

TEST_F(Shelves, HoldWhatCanBeShownAndSold) {
    for (const ShopType type : shelves) {
        // Goods are sorted by the level that unlocks them: each needs at least as much as the one
        // before it. The comparison starts again at 0 on every shelf.
        int rank = 0;
        EXPECT_GT(countOf(type), 0u) << type;
        for (const ShopContent* goods : ShopManager::getShopContentsByType(type)) {
            SCOPED_TRACE(testing::Message() << "shelf " << type << ", goods " << goods->getId());
            EXPECT_EQ(goods->getShopType(), type);
            EXPECT_FALSE(goods->getName().empty());
            EXPECT_GT(goods->getPrice(), 0);
            EXPECT_TRUE(files::exists(goods->getIllustName())) << goods->getIllustName();
            EXPECT_TRUE(files::exists(goods->getIllustNameForDetail())) << goods->getIllustNameForDetail();
            EXPECT_GE(goods->getUnlockLevel(), rank);
            rank = goods->getUnlockLevel();
        }
    }
    // A type without a shelf gives an empty list, and so does a number outside the known types.
    EXPECT_EQ(countOf(ShopTypeNone), 0u);
    EXPECT_EQ(countOf(ShopType(10)), 0u);
}

TEST_F(Shelves, GetMoreWhenTheWorldOpens) {
    for (const ShopType type : {ShopTypeFood, ShopTypeHunt, ShopTypeTrap, ShopTypeRecipe}) {
        // The shelf before has left the world open, so it is closed again to get a fair count.
        player.changeWorldModeFlag(false);
        const size_t before = countOf(type);
        player.changeWorldModeFlag(true);
        EXPECT_GT(countOf(type), before) << type;
    }
}

TEST_F(Shelves, OpenWithTheFirstOfTheirGoodsOrAGoal) {
    player.setLastUnlockedId(1);
    // The first goods of the food shelf open at rank 10, so at 9 the whole shelf is locked. The
    // recipe shelf is open at the same rank.
    player.setRank(9);
    EXPECT_TRUE(shop.isLocked(ShopTypeFood));
    EXPECT_FALSE(shop.isLocked(ShopTypeRecipe));
    EXPECT_TRUE(shop.isLocked(ShopTypeNone));
    player.setRank(50);
    EXPECT_FALSE(shop.isLocked(ShopTypeFood));
    for (const auto& [type, feature] : {std::pair{ShopTypeTrap, UnlockManager::FeatureTrap},
                                        std::pair{ShopTypeCooking, UnlockManager::FeatureCookingStuff}}) {
        // These two shelves wait for a goal and not for a rank: the rank is already 50, yet they
        // are locked at goal - 1 and open at the goal itself.
        const int goal = UnlockManager::getFeatureUnlockLevel(feature);
        player.setLastUnlockedId(goal - 1);
        EXPECT_TRUE(shop.isLocked(type));
        player.setLastUnlockedId(goal);
        EXPECT_FALSE(shop.isLocked(type));
    }
}

TEST_F(Shelves, AreMarkedWhenTheyHaveSomethingNew) {
    ShopManager::setNewItemFlag(ShopTypeHunt, true);
    // The coin shelf can't be marked, so this call has no effect and the loop below finds the hunt
    // shelf alone.
    ShopManager::setNewItemFlag(ShopTypeCoin, true);
    // The mark is kept in the settings under this key; with another key the marks already stored
    // would no longer be found.
    EXPECT_TRUE(settings().getBool("ShopNewFlagHuntItem"));
    for (const ShopType type : shelves)
        EXPECT_EQ(ShopManager::hasNewItem(type), type == ShopTypeHunt) << type;
    ShopManager::setNewItemFlag(ShopTypeHunt, false);
    EXPECT_FALSE(ShopManager::hasNewItem(ShopTypeHunt));
}

TEST_F(Shelves, ToolsGrowForEverNewPrices) {
    MasterDataRow row{{{"id", "9"}, {"hunt_item_id", "2"}, {"unlock_price", "100"}}};
    // Each price is the level plus one, so a wrong price shows which level was read instead.
    row.columns["levelup_prices"] = "1,2,3,4,5,6,7";
    const auto tool = recordOf<ShopHunt>(row);
    HuntItem& item = *HuntItemManager::getInstance()->getHuntItem(2);
    const int toGrow = UnlockManager::getFeatureUnlockLevel(UnlockManager::FeatureHuntItemPowerUp);
    const int toGrowFarther = UnlockManager::getFeatureUnlockLevel(UnlockManager::FeaturePowerupLimitUp);
    player.setRank(50);

    player.setLastUnlockedId(toGrow - 1);
    // The tool isn't owned yet, so its unlock price counts and not the list of level prices.
    EXPECT_EQ(tool.getPrice(), 100);
    EXPECT_TRUE(tool.isForSale());
    // The first levelup() makes the tool owned at level 0, and from there on the goal for growing
    // decides whether it is for sale.
    item.levelup();
    EXPECT_FALSE(tool.isForSale()) << "levels are not open yet";
    player.setLastUnlockedId(toGrow);
    for (int level = 0; level < 7; ++level) {
        SCOPED_TRACE(level);
        // Five upgrades at the prices 1 to 5 bring the tool to the first limit. The farther goal
        // raises that limit, which opens the prices 6 and 7, and at level 7 the tool is full
        // again.
        if (level == 5) {
            EXPECT_TRUE(tool.isMaxLevel());
            player.setLastUnlockedId(toGrowFarther);
        }
        EXPECT_EQ(tool.getPrice(), level + 1);
        EXPECT_TRUE(tool.isForSale());
        item.levelup();
    }
    EXPECT_TRUE(tool.isMaxLevel());
    EXPECT_FALSE(tool.isForSale());
}

TEST_F(Shelves, LeaveOutRowsWhoseGoodsTheGameDoesNotHave) {
    // Name, prices and unlock level are filled in, so that what keeps these goods off the shelf is
    // the missing content behind id 777.
    MasterDataRow row{
        {{"id", "9"}, {"name", "x"}, {"price", "1"}, {"unlock_price", "1"}, {"unlock_level", "1"}}};
    row.columns["levelup_prices"] = "1";
    for (const char* column :
         {"food_id", "hunt_item_id", "trap_id", "cooking_item_id", "recipe_id", "costume_id"})
        row.columns[column] = "777";
    // Goods left out must fail both questions, so one yes is enough to count as sold.
    const auto isSold = [](const ShopContent& goods) { return goods.isOnShelf() || goods.isForSale(); };
    int lines = 0;
    const log::Listener listener([&](log::Level, const std::string& line) {
        lines += line.find(".json: skipped id 9,") != line.npos;
    });
    EXPECT_FALSE(isSold(recordOf<ShopFood>(row)));
    EXPECT_FALSE(isSold(recordOf<ShopHunt>(row)));
    EXPECT_FALSE(isSold(recordOf<ShopTrap>(row)));
    EXPECT_FALSE(isSold(recordOf<ShopCooking>(row)));
    EXPECT_FALSE(isSold(recordOf<ShopRecipe>(row)));
    EXPECT_FALSE(isSold(recordOf<ShopCostume>(row)));
    EXPECT_FALSE(isSold(recordOf<ShopCoin>(row))) << "it has no price for any home";
    // With a price for home 0 the first reason is gone, and the row is now refused because it
    // gives no coins.
    row.columns["price_0"] = "5";
    EXPECT_FALSE(isSold(recordOf<ShopCoin>(row))) << "it holds no coins";
    // Six goods without content and the coin row read twice make 6 + 2 = 8 lines.
    EXPECT_EQ(lines, 8) << "each is named in the log";
}

TEST_F(Shelves, PutTheirOffersIntoWords) {
    const auto wordsOf = [](const ShopContent& goods) {
        return goods.getTitle() + "|" + goods.getOkButton() + "|" + goods.getDescription();
    };
    // The words follow the player's level at the time of the call, so this one object gives all
    // three offers while item 2 is levelled up in the loop: buying for 300, then growing for 500
    // and 550.
    const ShopContent& tool = *ShopManager::getShopContentsByType(ShopTypeHunt)[1];
    const std::string name = "「" + tool.getName() + "」";
    for (const char* expected : {"を購入する？|購入 300|「◯◯」がとれるようになる",
                                 "をレベルアップする？|レベルアップ 500|肉獲得量 +1",
                                 "をレベルアップする？|レベルアップ 550|獲物遭遇率 +5%"}) {
        EXPECT_EQ(wordsOf(tool), name + expected);
        HuntItemManager::getInstance()->getHuntItem(2)->levelup();
    }
    const auto& trap = static_cast<const ShopTrap&>(*ShopManager::getShopContentsByType(ShopTypeTrap)[1]);
    const std::string trapName = "「" + trap.getName() + "」";
    // These texts pass through format(), which is why the percent sign is doubled here and single
    // in the tool's texts above. The explicit std::string gives all elements of the list one type.
    for (const std::string& expected :
         {"を購入する？|購入 %d|" + trapName + "がとれるようになる",
          std::string("をレベルアップする？|レベルアップ %d|肉獲得量 +1"),
          std::string("をレベルアップする？|レベルアップ %d|獲物遭遇率 +5%%")}) {
        EXPECT_EQ(wordsOf(trap), trapName + format(expected, trap.getPrice()));
        TrapManager::getInstance()->buyOrLevelupTrap(trap.getContentId());
    }
    const ShopContent& recipe = *ShopManager::getShopContentsByType(ShopTypeRecipe)[0];
    // The text ends with a bare separator because a recipe has no description.
    EXPECT_EQ(wordsOf(recipe), format("「%s」を購入する？|購入 %d|", recipe.getName(), recipe.getPrice()));
    const auto& pan =
        static_cast<const ShopCooking&>(*ShopManager::getShopContentsByType(ShopTypeCooking)[0]);
    while (pan.getCooking()->levelup()) continue;
    // The loop above stops when levelup() returns false, so the pan is at its highest level and
    // both sides of the arrow show the same number.
    const int top = pan.getCooking()->getShorPer(pan.getLevel());
    EXPECT_EQ(pan.getDescription(), format("短縮時間 %d%% -> %d%%", top, top)) << "there is no next level";
}

TEST_F(Shelves, EachLevelOfAToolOrTrapGivesWhatTheyPromise) {
    const auto check = [](const ShopContent& goods, HuntTool& tool) {
        // Goods that aren't owned describe the purchase and not a step, so the tool has to be
        // owned before promises are compared.
        if (!tool.isOwn()) tool.levelup();
        for (int level = 1; level <= 8; ++level) {
            // The promise and the bonuses are read before levelup(), so both speak of the same
            // step. If the meat bonus goes from 1 to 2, the text must say +1; if it stays the
            // same, the step has to be one in the odds.
            const std::string promise = goods.getDescription();
            const int meat = tool.getNextBonusNum() - tool.getBonusNum();
            const int odds = tool.getNextBonusFreq() - tool.getBonusFreq();
            EXPECT_EQ(promise, meat > 0 ? format("肉獲得量 +%d", meat) : format("獲物遭遇率 +%d%%", odds))
                << tool.getName() << ", level " << level;
            tool.levelup();
        }
    };
    // The open world puts more goods on both shelves, so the tools and traps that come with it are
    // checked too.
    player.changeWorldModeFlag(true);
    for (const ShopContent* goods : ShopManager::getShopContentsByType(ShopTypeHunt))
        check(*goods, *HuntItemManager::getInstance()->getHuntItem(goods->getContentId()));
    for (const ShopContent* goods : ShopManager::getShopContentsByType(ShopTypeTrap))
        check(*goods, *TrapManager::getInstance()->getTrap(goods->getContentId()));
}

TEST_F(Shelves, NameTheAnimalThatAToolOrTrapIsFor) {
    const auto animalOfSecond = [](ShopType shelf) {
        // The cast to a reference throws if the goods are not a ShopTool, so a wrong shelf ends
        // the test instead of reading a wrong object.
        return dynamic_cast<const ShopTool&>(*ShopManager::getShopContentsByType(shelf)[1]).getTargetName();
    };
    const auto animal = [](int id) { return HuntTargetManager::getInstance()->getHuntTarget(id)->getName(); };
    EXPECT_EQ(animalOfSecond(ShopTypeHunt), animal(2));
    EXPECT_EQ(animalOfSecond(ShopTypeTrap), animal(4)) << "the most likely of its three animals";
}

TEST_F(Shelves, FollowThePlayerWhileSomebodyLooksAtThem) {
    player.setRank(9);
    // The pointer is kept across the change of rank, as an open page would do. Goods must be
    // updated in place, because replacing them would leave such a page with a dangling pointer.
    const ShopContent* const carrots = ShopManager::getShopContentsByType(ShopTypeFood)[0];
    EXPECT_TRUE(carrots->getIsLocked());
    int refreshed = 0;
    Listeners page;
    page.on(events::shopRefresh, [&] { ++refreshed; });
    shop.setShopType(ShopTypeFood);
    // Goes from rank 9 to 10, which unlocks the carrots and has to tell the open page exactly
    // once.
    player.rankUp();
    EXPECT_TRUE(shop.getAllResources().empty()) << "a page has to select its shelf again";
    EXPECT_FALSE(carrots->getIsLocked());
    EXPECT_EQ(ShopManager::getShopContentsByType(ShopTypeFood)[0], carrots);
    EXPECT_EQ(refreshed, 1);
}

TEST_F(Shelves, AWholePackOfRedcowsMustFit) {
    // 99 - 94 leaves 5 places, so the pack of six is out and the first pack alone fits.
    player.setRedcow(94);
    std::vector<int> fitting;
    for (const ShopContent* goods : ShopManager::getShopContentsByType(ShopTypeRedcow))
        if (static_cast<const ShopRedcow*>(goods)->hasRoom()) fitting.push_back(goods->getId());
    EXPECT_EQ(fitting, std::vector{1}) << "the player can have at most 99";
    // One place more is enough: 93 + 6 = 99 reaches the limit without passing it.
    player.setRedcow(93);
    EXPECT_TRUE(
        static_cast<const ShopRedcow*>(ShopManager::getShopContentsByType(ShopTypeRedcow)[1])->hasRoom());
}

}  // namespace
}  // namespace dov
