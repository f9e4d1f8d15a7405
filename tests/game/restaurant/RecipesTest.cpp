/*
 * Checks the recipes a player owns: buying and removing them, looking them up by genre or dish,
 * the marks for new ones and the page last opened in each genre. Each test starts from a fresh
 * save, and the manager is the only way in.
 */
#include <gtest/gtest.h>

#include "engine/io/Settings.h"
#include "game/core/FoodManager.h"
#include "game/restaurant/RecipeManager.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct CookBook : testing::Test {
    std::vector<int> owned() {
        std::vector<int> ids;
        for (const Recipe* recipe : recipes.getRecipes()) ids.push_back(recipe->getRecipeId());
        return ids;
    }
    TestSave save;
    RecipeManager& recipes = *RecipeManager::getInstance();
};

TEST_F(CookBook, KeepsTheOrderOfTheCatalogue) {
    // Recipes 1 and 4 are for boiling, recipe 2 for roasting.
    EXPECT_EQ(recipes.getUnlockedGenreCount(), 0);
    // A recipe bought twice and the unknown number 5000 are both accepted, yet neither adds an
    // entry. The list follows the catalogue and not the purchases, hence 1, 2, 4.
    for (const int id : {4, 1, 2, 4, 5000}) EXPECT_TRUE(recipes.buyRecipe(id));
    EXPECT_EQ(owned(), (std::vector{1, 2, 4}));
    EXPECT_EQ(recipes.getUnlockedGenreCount(), 2);
    EXPECT_EQ(recipes.getRecipeWithGenre(CookingGenre::boil).size(), 2u);
    EXPECT_FALSE(recipes.hasGenreRecipe(CookingGenre::process));
    recipes.removeRecipe(1);
    // Removing a recipe that isn't owned changes nothing.
    recipes.removeRecipe(7);
    EXPECT_EQ(owned(), (std::vector{2, 4}));
    EXPECT_EQ(recipes.getRecipeByFoodId(1004), recipes.getRecipe(4));
    EXPECT_EQ(recipes.getRecipe(5000), nullptr);
    EXPECT_EQ(recipes.getRecipeByFoodId(1), nullptr);
}

TEST_F(CookBook, MarksGenresWithNewRecipes) {
    recipes.buyRecipe(1);
    EXPECT_FALSE(recipes.hasNewRecipe(CookingGenre::boil)) << "the first one is explained instead";
    recipes.buyRecipe(4);
    EXPECT_TRUE(recipes.hasNewRecipe(CookingGenre::boil));
    EXPECT_FALSE(recipes.hasNewRecipe(CookingGenre::roast));
    EXPECT_TRUE(settings().getBool("new_recipe_key_boil"));
    // The mark is cleared first, so that it can only come back through recipe 6.
    recipes.setNewRecipeFlag(CookingGenre::boil, false);
    // After each failed write neither the recipe nor its mark may be there, so the two are stored
    // together or not at all.
    failEachWrite([&] { recipes.buyRecipe(6); },
                  [&] { return !recipes.hasRecipe(6) && !recipes.hasNewRecipe(CookingGenre::boil); });
    EXPECT_TRUE(recipes.hasNewRecipe(CookingGenre::boil));
}

TEST_F(CookBook, OpensWhereItWasLeft) {
    recipes.saveRecipePage(CookingGenre::other, 3);
    EXPECT_EQ(recipes.getRecipePage(CookingGenre::other), 3);
    // Each genre keeps its own page, and 0 stands for one that was never saved.
    EXPECT_EQ(recipes.getRecipePage(CookingGenre::roast), 0);
    recipes.resetRecipePage();
    EXPECT_EQ(recipes.getRecipePage(CookingGenre::other), 0);
}

TEST_F(CookBook, HasARecipeForEveryDish) {
    for (const Foods* dish : FoodManager::getInstance()->getAllDishes())
        EXPECT_NE(recipes.getRecipeByFoodId(dish->getId()), nullptr) << dish->getName();
}

}  // namespace
}  // namespace dov
