/*
 * Builds one row for each ingredient, with its picture, name, source and recipe status, and hands
 * the rows to the panel. The status matters only for ingredients that are dishes, since those have
 * to be cooked first.
 */
#include "game/restaurant/screens/CookingHowToGetFoodsCutin.h"

#include "game/app/LocalizedString.h"
#include "game/core/FoodManager.h"
#include "game/restaurant/RecipeManager.h"
#include "game/restaurant/screens/HowToGetRows.h"

namespace dov {
namespace {

/// An ingredient that is a dish itself needs its own recipe.
HowToGetCutin::Status recipeStatus(const Foods& food) {
    if (!food.isDish()) return HowToGetCutin::none;
    const RecipeManager& recipes = *RecipeManager::getInstance();
    const Recipe* const recipe = recipes.getRecipeByFoodId(food.getId());
    // A dish for which no recipe is found is reported as missing too, just like one whose recipe
    // isn't owned.
    return recipe && recipes.hasRecipe(recipe->getRecipeId()) ? HowToGetCutin::ownedRecipe
                                                              : HowToGetCutin::missingRecipe;
}

}  // namespace

bool CookingHowToGetFoodsCutin::init(const std::vector<Foods::Stuff>& stuffs) {
    if (!HowToGetCutin::init()) return false;
    setTitle(LocalizedString("cooking_how_to_get_foods_cutin_title", "食材の入手方法"));
    std::vector<CellData> rows;
    for (const Foods::Stuff& stuff : stuffs) {
        const Foods* const food = FoodManager::getInstance()->getFood(stuff.foodId);
        // Unknown ids are left out, so there may be fewer rows than ingredients.
        if (!food) continue;
        rows.push_back(
            {howToGet::icon(stuff.foodId), food->getName(), food->getHowToGet(), recipeStatus(*food)});
    }
    setCellData(rows);
    return true;
}

}  // namespace dov
