/*
 * Answers questions about the story, recipes, hunting places and the shop by asking the game's
 * managers afresh on each call, so nothing is remembered between calls.
 */
#include "tests/robot/deciding/Lookups.h"

#include <algorithm>

#include "game/hunt/HuntEventManager.h"
#include "game/mission/MissionManager.h"
#include "game/restaurant/RecipeManager.h"
#include "game/shop/ShopManager.h"

namespace dov::lookups {

int storyType() {
    return MissionManager::getInstance()->getIsAllMainMissionCleared() ? MissionManager::extraMission
                                                                       : MissionManager::mainMission;
}

bool hasRecipeFor(int dishId) {
    const RecipeManager& book = *RecipeManager::getInstance();
    // A dish may have no recipe at all, so the null check must come before its id is read.
    const Recipe* const recipe = book.getRecipeByFoodId(dishId);
    return recipe && book.hasRecipe(recipe->getRecipeId());
}

bool isFoundAt(int place, const Foods* food) {
    HuntEventManager& hunts = *HuntEventManager::getInstance();
    return hunts.getHuntingEvent(place)->getFood() == food ||
           std::ranges::count(hunts.getVegetableEventFoods(place), food) > 0;
}

std::vector<const ShopContent*> onSale(ShopType shelf) {
    // A section missing from the current shelves gives an empty list, whatever goods it has.
    if (std::ranges::count(ShopManager::getShelves(shelf >= ShopTypeRedcow), shelf) == 0) return {};
    std::vector<const ShopContent*> goods = ShopManager::getShopContentsByType(shelf);
    std::erase_if(goods, [](const ShopContent* each) { return !each->isForSale(); });
    // The sort is stable, so goods of equal price keep the shop's order.
    std::ranges::stable_sort(goods, {}, &ShopContent::getPrice);
    return goods;
}

}  // namespace dov::lookups
