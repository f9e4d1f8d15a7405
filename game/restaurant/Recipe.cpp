/*
 * Fills a recipe from its table row and resolves the dish's id to a pointer through FoodManager.
 */
#include "game/restaurant/Recipe.h"

#include "game/core/FoodManager.h"
#include "game/core/tables/MasterTable.h"

namespace dov {

void Recipe::read(MasterColumns& columns) {
    int dish = 0;
    columns("id", recipeId)("name", name)("how_to_get_desc", howToGet)("is_world_mode", isWorldMode);
    columns("unlock_food_id", dish);
    food = FoodManager::getInstance()->getFood(dish);
}

}  // namespace dov
