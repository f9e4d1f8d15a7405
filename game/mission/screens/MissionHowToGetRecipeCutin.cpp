#include "game/mission/screens/MissionHowToGetRecipeCutin.h"

#include "game/app/LocalizedString.h"
#include "game/mission/MissionManager.h"
#include "game/restaurant/RecipeManager.h"
#include "game/ui/FoodPicture.h"

namespace dov {

bool MissionHowToGetRecipeCutin::init(const MissionBase& order) {
    if (!HowToGetCutin::init()) return false;
    setTitle(LocalizedString("mission_how_to_get_recipe_cutin_title", "レシピの入手方法"));
    const RecipeManager& recipes = *RecipeManager::getInstance();
    std::vector<CellData> rows;
    for (const MissionBase::Stuff& need : order.getStuffs()) {
        const Recipe* const recipe = recipes.getRecipeByFoodId(need.foodId);
        if (!recipe) continue;
        const ref<Sprite> icon = Sprite::create(kit::foodFile(need.foodId));
        if (icon) icon->setScale(0.7f);
        const Status status = recipes.hasRecipe(recipe->getRecipeId()) ? ownedRecipe : missingRecipe;
        rows.push_back({icon, recipe->getName(), recipe->getHowToGet(), status});
    }
    setCellData(rows);
    return true;
}

void MissionHowToGetRecipeCutin::showFor(int type) {
    if (const MissionBase* const order = MissionManager::getInstance()->getCurrentMission(type))
        create(*order)->show();
}

}  // namespace dov
