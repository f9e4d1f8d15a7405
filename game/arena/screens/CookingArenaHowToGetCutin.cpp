#include "game/arena/screens/CookingArenaHowToGetCutin.h"

#include "game/app/LocalizedString.h"
#include "game/arena/CookingArenaManager.h"
#include "game/restaurant/RecipeManager.h"
#include "game/ui/FoodPicture.h"

namespace dov {

bool CookingArenaHowToGetCutin::init() { return init(*CookingArenaManager::getInstance()); }

bool CookingArenaHowToGetCutin::init(const ChefExams& exams) {
    if (!HowToGetCutin::init()) return false;
    setTitle(LocalizedString("cooking_arena_how_to_get_recipe_cutin_title", "レシピの入手方法"));
    const RecipeManager& recipes = *RecipeManager::getInstance();
    std::vector<CellData> rows;
    for (const ChefExams::Stuff& stuff : exams.getCurrentStuffs()) {
        const Recipe* const recipe = recipes.getRecipeByFoodId(stuff.foodId);
        const ref<Sprite> dish = Sprite::create(kit::foodFile(stuff.foodId));
        if (!recipe || !dish) continue;
        dish->setScale(0.7f);
        rows.push_back({dish, recipe->getName(), recipe->getHowToGet(),
                        recipes.hasRecipe(recipe->getRecipeId()) ? ownedRecipe : missingRecipe});
    }
    setCellData(rows);
    return true;
}

}  // namespace dov
