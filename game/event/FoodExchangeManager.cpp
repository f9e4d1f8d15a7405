/*
 * Chooses which vegetables come back for those handed over, and how many. The base class calls
 * promiseReturn while the gift is being recorded and promisedReturn when the basket is opened, so
 * the saved values are the only link between the two.
 */
#include "game/event/FoodExchangeManager.h"

#include "game/core/FoodManager.h"
#include "game/event/Events.h"

namespace dov {
namespace {

/// Fills the basket of a player who knows fewer than three vegetables.
constexpr int firstVegetable = 501;

}  // namespace

FoodExchangeManager::FoodExchangeManager()
    : FoodExchangeManagerBase({.table = "food_exchange",
                               .firstOrder = 8,
                               .mostKinds = kinds,
                               .mostOfEach = 99,
                               .givenEvent = &events::foodExchangeSetGivenFoods}) {}

std::vector<Foods*> FoodExchangeManager::getWantedFoods() const {
    return unlocked(FoodManager::getInstance()->getAllVegetables());
}

void FoodExchangeManager::promiseReturn(const FoodList& given) {
    std::vector<Foods*> candidates = getWantedFoods();
    std::vector<int> ids;
    // The list has already passed `accepts`, so equal sizes mean that every unlocked kind was
    // given. No different kind is left then, and `draw` would never find one.
    if (given.size() == candidates.size()) {
        for (const FoodData& entry : given) ids.push_back(entry.foodId);
    } else {
        ids.push_back(draw(candidates, given));  // at least one kind differs from those given
        while (ids.size() < kinds && !candidates.empty()) ids.push_back(draw(candidates));
    }
    ids.resize(kinds, firstVegetable);

    setGivenFoodNum(std::max(totalCount(given), kinds));
    setReturnFoodId1(ids[0]);
    setReturnFoodId2(ids[1]);
    setReturnFoodId3(ids[2]);
}

FoodExchangeManager::FoodList FoodExchangeManager::promisedReturn() const {
    // Rounded up for each kind: 7 vegetables bring (7 + 2) / 3 = 3 of each, 9 in all.
    const int count = getReturnCount(getGivenFoodNum());
    return {{getReturnFoodId1(), count}, {getReturnFoodId2(), count}, {getReturnFoodId3(), count}};
}

}  // namespace dov
