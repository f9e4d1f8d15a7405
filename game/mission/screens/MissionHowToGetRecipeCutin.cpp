/*
 * Fills the how-to-get list with the recipe rows for an order's foods.
 */
#include "game/mission/screens/MissionHowToGetRecipeCutin.h"

#include "game/app/LocalizedString.h"
#include "game/mission/MissionManager.h"
#include "game/restaurant/screens/HowToGetRows.h"

namespace dov {

bool MissionHowToGetRecipeCutin::init(const MissionBase& order) {
    if (!HowToGetCutin::init()) return false;
    setTitle(LocalizedString("mission_how_to_get_recipe_cutin_title", "レシピの入手方法"));
    setCellData(howToGet::recipeRows(order.getStuffs()));
    return true;
}

void MissionHowToGetRecipeCutin::showFor(int type) {
    // The order is looked up when the list opens, so it is the one waiting at that moment. Without
    // one, nothing opens.
    if (const MissionBase* const order = MissionManager::getInstance()->getCurrentMission(type))
        create(*order)->show();
}

}  // namespace dov
