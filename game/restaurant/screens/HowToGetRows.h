#pragma once

#include <vector>

#include "engine/graphics/Sprite.h"
#include "game/restaurant/RecipeManager.h"
#include "game/ui/FoodPicture.h"
#include "game/ui/HowToGetCutin.h"

/// Rows for HowToGetCutin, the panel that lists how to get foods or recipes.
namespace dov::howToGet {

inline ref<Sprite> icon(int foodId) {
    ref<Sprite> picture = Sprite::create(kit::foodFile(foodId));
    if (picture) picture->setScale(0.7f);
    return picture;
}

/// A row for each needed food that has a recipe: where to get the recipe, and whether the player owns it.
template <class Stuff>
std::vector<HowToGetCutin::CellData> recipeRows(const std::vector<Stuff>& needed) {
    const RecipeManager& recipes = *RecipeManager::getInstance();
    std::vector<HowToGetCutin::CellData> rows;
    for (const Stuff& stuff : needed) {
        const Recipe* const recipe = recipes.getRecipeByFoodId(stuff.foodId);
        if (!recipe) continue;
        const bool isOwned = recipes.hasRecipe(recipe->getRecipeId());
        rows.push_back({icon(stuff.foodId), recipe->getName(), recipe->getHowToGet(),
                        isOwned ? HowToGetCutin::ownedRecipe : HowToGetCutin::missingRecipe});
    }
    return rows;
}

}  // namespace dov::howToGet
