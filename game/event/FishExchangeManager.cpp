/*
 * Trades one kind of meat for two kinds of food. promiseReturn stores the worth of the gift and
 * the two foods, and promisedReturn later turns that worth into counts at the prices of that
 * moment.
 */
#include "game/event/FishExchangeManager.h"

#include "game/core/FoodManager.h"
#include "game/event/Events.h"

namespace dov {
namespace {

/// A player who knows fewer than two fish gets this meat and the one that was given.
constexpr int firstMeat = 1;

int64_t priceOf(int foodId) {
    const Foods* const food = FoodManager::getInstance()->getFood(foodId);
    // An unknown food is worth 0 instead of causing a failure.
    return food ? food->getCoinServe() : 0;
}

}  // namespace

FishExchangeManager::FishExchangeManager()
    : FoodExchangeManagerBase({.table = "fish_exchange",
                               .firstOrder = 22,
                               .mostKinds = 1,
                               .mostOfEach = 50,
                               .givenEvent = &events::fishExchangeSetGivenFoods}) {}

std::vector<Foods*> FishExchangeManager::getWantedFoods() const {
    return unlocked(FoodManager::getInstance()->getAllMeatsWithoutFish());
}

void FishExchangeManager::promiseReturn(const FoodList& given) {
    // The list must hold a food. Only the first is read, as mostKinds allows a single kind.
    const FoodData& meat = given.front();
    std::vector<Foods*> fish = unlocked(FoodManager::getInstance()->getAllFish());
    const bool canDraw = fish.size() >= 2;
    setGivenFoodNum(meat.count * priceOf(meat.foodId));
    setReturnFoodId1(canDraw ? draw(fish) : meat.foodId);
    setReturnFoodId2(canDraw ? draw(fish) : firstMeat);
}

FishExchangeManager::FoodList FishExchangeManager::promisedReturn() const {
    const auto halfOfTheWorthIn = [worth = getGivenFoodNum()](int foodId) {
        // Each food makes up half of the worth, so the worth is divided by twice the price. For a
        // worth of 1000 and a price of 30 this is (1000 + 59) / 60 = 17 pieces. A price of 0
        // counts as 1, which avoids a division by zero.
        const int64_t twoPieces = 2 * std::max<int64_t>(priceOf(foodId), 1);
        return FoodData{foodId, saturated((worth + twoPieces - 1) / twoPieces)};  // rounded up
    };
    return {halfOfTheWorthIn(getReturnFoodId1()), halfOfTheWorthIn(getReturnFoodId2())};
}

}  // namespace dov
