/*
 * Checks the stock of foods and dishes: counting, flags for newly seen items, stacking, sorting,
 * cooking and reading the catalogue. Most tests set amounts through the fixture's helpers and then
 * ask the manager or the food itself. Amounts and note flags have to survive a restart, and a
 * failed write or read must not cost the player any stock.
 */
#include "game/core/FoodManager.h"

#include <gtest/gtest.h>

#include <limits>

#include "engine/io/Settings.h"
#include "game/core/CostumeManager.h"
#include "game/core/UserData.h"
#include "tests/support/LogWatch.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct Storehouse : testing::Test {
    // Looks the food up on each call, so it also works after a restart. The id must be in the
    // catalogue, because getFood returns null for an unknown one.
    static Foods& food(int id) { return *FoodManager::getInstance()->getFood(id); }
    /// The first dish that needs at least two kinds of food, more than one of the first.
    static Foods& dish() {
        for (Foods* food : FoodManager::getInstance()->getAllDishes())
            if (food->getStuffs().size() > 1 && food->getStuffs()[0].num > 1) return *food;
        // Fails loudly if the catalogue has no suitable dish. The cooking tests need a second
        // ingredient and a first one that can be partly missing.
        throw std::logic_error("no such dish");
    }
    // Overwrites the stock of each ingredient with exactly what one serving needs plus the spare
    // amount.
    static void stock(const Foods& dish, int spare) {
        for (const Foods::Stuff& stuff : dish.getStuffs()) food(stuff.foodId).updateNum(stuff.num + spare);
    }
    TestSave save;
    FoodManager& foods = *FoodManager::getInstance();
};

TEST_F(Storehouse, KnowsWhatThePlayerEverHad) {
    Foods& carrot = food(501);
    // A negative amount is accepted without an error, but it doesn't count as having had the food:
    // it stays new and raises no note flag.
    EXPECT_TRUE(carrot.updateNum(-5));
    EXPECT_TRUE(carrot.isNew());
    EXPECT_FALSE(settings().getBool("NoteNewFlagFoods"));

    EXPECT_EQ(carrot.increaseNum(3), 3);
    EXPECT_FALSE(carrot.isNew());
    EXPECT_TRUE(carrot.isNewForNote());
    EXPECT_TRUE(settings().getBool("NoteNewFlagFoods"));
    EXPECT_FALSE(settings().getBool("NoteNewFlagDishes"));
    carrot.dismissNewFlagForNote();
    EXPECT_FALSE(carrot.isNewForNote());

    // The return value is the plain sum 3 - 10 = -7, while the stock itself stops at 0. The food
    // remains unlocked although none is left.
    EXPECT_EQ(carrot.increaseNum(-10), -7);
    EXPECT_EQ(carrot.getOwnNum(), 0);
    EXPECT_TRUE(carrot.isUnlocked());
    EXPECT_TRUE(foods.getHoldingResources(false).empty());

    // This one is a dish, so it raises the flag for dishes, which the carrot had left alone.
    food(1001).addNum();
    EXPECT_TRUE(settings().getBool("NoteNewFlagDishes"));
    EXPECT_EQ(foods.getUnlockedFoodsCount(), 1);
    EXPECT_EQ(foods.getUnlockedDishesCount(), 1);
    save.restart();
    EXPECT_EQ(food(1001).getOwnNum(), 1);
    EXPECT_FALSE(food(501).isNewForNote());
}

TEST_F(Storehouse, StacksAndSortsWhatIsHeld) {
    food(1).updateNum(99);
    food(501).updateNum(100);
    food(1001).updateNum(198);
    food(1002).updateNum(std::numeric_limits<int>::max());
    // Adding to the largest int must stay there instead of overflowing.
    EXPECT_EQ(food(1002).increaseNum(1), std::numeric_limits<int>::max());
    food(1002).updateNum(1);
    // A stack holds 99 pieces and a started one counts in full: 99 gives 1, 100 gives 2, 198 gives
    // 2 and the single piece 1.
    EXPECT_EQ(foods.getStorehouseCount(), 1 + 2 + 2 + 1);

    const std::vector<Foods*> held = foods.getHoldingResources(true);
    ASSERT_EQ(held.size(), 4u);
    // Dishes come before ingredients whatever they are worth. Within each group the coins per
    // serving fall or stay equal.
    EXPECT_TRUE(held[0]->isDish() && held[1]->isDish() && !held[2]->isDish());
    EXPECT_GE(held[0]->getCoinServe(), held[1]->getCoinServe());
    EXPECT_GE(held[2]->getCoinServe(), held[3]->getCoinServe());
}

TEST_F(Storehouse, SortsFoodsIntoTheirKinds) {
    const size_t all = foods.getAllResources().size();
    foods.initData();
    EXPECT_EQ(foods.getAllResources().size(), all) << "a second call adds nothing";
    EXPECT_EQ(foods.getAllDishes().size() + foods.getAllFoodStuffs().size(), all);
    // Fish belong to the meats, so meats and vegetables together make up the ingredients. Adding
    // the fish as a third group would count them twice.
    EXPECT_EQ(foods.getAllMeats().size() + foods.getAllVegetables().size(), foods.getAllFoodStuffs().size());
    EXPECT_GT(foods.getAllFish().size(), 0u);
    EXPECT_EQ(foods.getAllMeatsWithoutFish().size() + foods.getAllFish().size(), foods.getAllMeats().size());
    EXPECT_EQ(foods.getFood(499), nullptr);
    EXPECT_GT(foods.getIllustHeightData(1001).first, 0);
    EXPECT_EQ(foods.getIllustHeightData(499), std::pair(0, 0));
}

TEST_F(Storehouse, HidesNoFoodThatADishNeeds) {
    // Goes through the whole catalogue, so a dish whose ingredient can't be looked up is reported
    // with both ids.
    for (const Foods* dish : foods.getAllDishes())
        for (const Foods::Stuff& stuff : dish->getStuffs())
            EXPECT_NE(foods.getFood(stuff.foodId), nullptr) << stuff.foodId << " for " << dish->getId();
}

TEST_F(Storehouse, CooksFromStockOrForDia) {
    Foods& meal = dish();
    const Foods::Stuff first = meal.getStuffs()[0];
    stock(meal, 0);
    EXPECT_TRUE(meal.getCanCook());
    EXPECT_EQ(meal.getDiamondForComplete(), 0);
    // One piece of the first ingredient remains, so num - 1 pieces must be paid for. If 3 are
    // needed at 4 dia each, that is 2 * 4 = 8. The surplus of the second ingredient doesn't lower
    // the price.
    food(first.foodId).updateNum(1);
    food(meal.getStuffs()[1].foodId).updateNum(50);
    EXPECT_FALSE(meal.getCanCook());
    EXPECT_EQ(meal.getDiamondForComplete(), (first.num - 1) * food(first.foodId).getShortcutStuffPrice());
    // startCooking doesn't insist on a full stock. It takes what is there, so the first ingredient
    // ends at 0 and not below.
    EXPECT_TRUE(meal.startCooking());
    EXPECT_EQ(food(first.foodId).getOwnNum(), 0);
    EXPECT_EQ(food(meal.getStuffs()[1].foodId).getOwnNum(), 50 - meal.getStuffs()[1].num);
}

TEST_F(Storehouse, AFailureTakesNothing) {
    Foods& meal = dish();
    stock(meal, 1);
    const int had = food(meal.getStuffs()[0].foodId).getOwnNum();
    // Each ingredient was stocked with one spare piece. If a failed write left even one of them
    // reduced, the check would find it.
    failEachWrite([&] { meal.startCooking(); },
                  [&] {
                      for (const Foods::Stuff& stuff : meal.getStuffs())
                          if (food(stuff.foodId).getOwnNum() != stuff.num + 1) return false;
                      return true;
                  });
    EXPECT_LT(food(meal.getStuffs()[0].foodId).getOwnNum(), had);
}

TEST_F(Storehouse, AStockThatCannotBeReadIsNotTakenForNone) {
    food(501).updateNum(7);
    food(501).dismissNewFlagForNote();  // invalidates the cache
    // Renaming the table makes reads fail but keeps the rows, so the stock of 7 can come back
    // afterwards.
    SQLiteBase::open().execute("alter table foods rename to hidden");
    tests::expectError("no such table: foods");
    EXPECT_EQ(food(501).getOwnNum(), 0);
    SQLiteBase::open().execute("alter table hidden rename to foods");
    // 7 + 1 = 8 shows that the 0 returned during the failure wasn't kept as the real stock.
    // Otherwise the result would be 1 and the player would lose 7 pieces.
    EXPECT_EQ(food(501).increaseNum(1), 8);
}

TEST_F(Storehouse, CostumesShortenTheCooking) {
    // Bonuses of owned costumes count only once progress has reached them.
    UserData::getInstance()->setLastUnlockedId(99);
    Foods& meal = dish();
    EXPECT_EQ(meal.getCookingTime(), meal.getCookingTimeBase());
    for (Costume* costume : CostumeManager::getInstance()->getAllResources()) costume->buy();
    const int saved = CostumeManager::getInstance()->getCurrentBonusNum(CostumeManager::shorterCooking);
    EXPECT_GT(saved, 0);
    // The bonus is a percentage, and the product is formed before the integer division. With 15
    // saved and a base of 90 this gives 85 * 90 / 100 = 76, the fraction being dropped.
    EXPECT_EQ(meal.getCookingTime(), (100 - saved) * meal.getCookingTimeBase() / 100);
}

TEST_F(Storehouse, ReadsARowOfTheCatalogue) {
    MasterDataRow row;
    for (const char* column : {"id", "note_index", "name", "desc", "how_to_get_desc", "name_multiline",
                               "coin_first", "coin_serve", "exp_first", "exp_serve", "cooking_time",
                               "need_cooking", "shortcut_stuff_price", "shortcut_time_price", "genre_id",
                               "guild_present_num", "is_world_mode", "is_fish", "hidden_for_update"})
        row.columns[column] = "0";
    // The entry without a colon is skipped and the ones around it are kept, so 501 moves up to
    // index 1.
    row.columns["cooking_stuff"] = "12:3,bad,501:2";
    MasterColumns columns(row, "test");
    Foods food;
    food.read(columns);
    ASSERT_EQ(food.getStuffs().size(), 2u);
    EXPECT_EQ(food.getStuffs()[1].foodId, 501);
    EXPECT_EQ(food.getStuffs()[1].num, 2);
    EXPECT_TRUE(food.getCanCook()) << "a food that needs no cooking needs no ingredients";
}

}  // namespace
}  // namespace dov
