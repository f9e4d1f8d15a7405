/*
 * Runs an exchange from gift to basket. setExchangeData checks the list, has the subclass store
 * its promise, takes the foods from the stock and puts the trader into `holding`. That status
 * blocks a second gift until getReturnFood pays out the stored promise and starts the pause before
 * the next visit.
 */
#include "game/event/FoodExchangeManagerBase.h"

#include <algorithm>

#include "game/core/FoodManager.h"
#include "game/core/RandManager.h"

namespace dov {
namespace {

constexpr int returnSeconds = 2 * 3600;

}  // namespace

bool FoodExchangeManagerBase::isContainSameFood(const FoodList& list, int foodId) {
    return std::ranges::find(list, foodId, &FoodData::foodId) != list.end();
}

int FoodExchangeManagerBase::totalCount(const FoodList& list) {
    int total = 0;
    for (const FoodData& entry : list) total += entry.count;
    return total;
}

int FoodExchangeManagerBase::getGiveCount(const Foods& food) const {
    return std::min(food.getOwnNum(), terms.mostOfEach);
}

bool FoodExchangeManagerBase::accepts(const FoodList& given) const {
    if (given.empty() || given.size() > terms.mostKinds) return false;
    std::vector<Foods*> wanted = getWantedFoods();
    for (const auto& [foodId, count] : given) {
        const auto food = std::ranges::find(wanted, foodId, &Foods::getId);
        // The limit is the smaller of the stock and the trader's own maximum: with 120 in stock
        // and a maximum of 99, a count of 99 passes and 100 doesn't.
        if (food == wanted.end() || count < 1 || count > getGiveCount(**food)) return false;
        wanted.erase(food);  // each kind only once
    }
    return true;
}

bool FoodExchangeManagerBase::setExchangeData(const FoodList& given) {
    return transaction([&] {
        if (getStatus() == holding || !accepts(given)) return false;
        promiseReturn(given);
        setFoodReturnTime(gameTime() + returnSeconds);
        setStatus(holding);
        for (const auto& [foodId, count] : given)
            FoodManager::getInstance()->getFood(foodId)->increaseNum(-count);
        // Listeners hear of the gift only once it is stored, never of one that failed.
        afterCommit([event = terms.givenEvent] { event->send(); });
        return true;
    });
}

bool FoodExchangeManagerBase::canGetReturnFood() const {
    return getStatus() == holding && getFoodReturnTime() < gameTime();
}

FoodExchangeManagerBase::FoodList FoodExchangeManagerBase::getReturnFood() {
    FoodList basket;
    const bool isStored = transaction([&] {
        if (getStatus() != holding) return false;
        for (const FoodData& entry : promisedReturn()) {
            Foods* const food = FoodManager::getInstance()->getFood(entry.foodId);
            if (!food) continue;  // no longer in the tables
            food->increaseNum(entry.count);
            basket.push_back(entry);
        }
        // Leaves `holding`, so that a second call finds no basket and the same foods can't be paid
        // out twice.
        return updateNextAppearTime();
    });
    // The basket was filled before the outcome of the save was known, so it counts only if that
    // succeeded.
    return isStored ? basket : FoodList{};
}

std::vector<Foods*> FoodExchangeManagerBase::unlocked(std::vector<Foods*> foods) {
    std::erase_if(foods, [](const Foods* food) { return !food->isUnlocked(); });
    return foods;
}

int FoodExchangeManagerBase::draw(std::vector<Foods*>& candidates, const FoodList& except) {
    // Rolls again after each hit on an excepted food. An empty list would mean a remainder by
    // zero, and a list made up of excepted foods would keep the loop running. With 3 candidates, a
    // roll of 7 takes index 1.
    for (;;) {
        const int roll = RandManager::getInstance()->generate(0, 10000);
        const auto drawn = candidates.begin() + roll % std::ssize(candidates);
        const int foodId = (*drawn)->getId();
        if (isContainSameFood(except, foodId)) continue;
        candidates.erase(drawn);
        return foodId;
    }
}

}  // namespace dov
