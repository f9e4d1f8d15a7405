/*
 * Derives a stove's state from the row that the cooking table holds for its number and genre. The
 * queries about the dish go through `getCooking`, which reads the table on each call, so they
 * follow changes made elsewhere. Starting and collecting run in transactions and send their events
 * only after the commit.
 */
#include "game/restaurant/Stove.h"

#include "game/core/FoodManager.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/StoveManager.h"

namespace dov {

bool Stove::getIsForExpand() const { return stoveId > StoveManager::getInstance()->getOwnedStoveNum(genre); }

ref<Cooking> Stove::getCooking() const {
    const auto dishes = SQLiteBase::rows<int>("select type_id from cooking where slot_id=? and genre_id=?",
                                              stoveId, static_cast<int>(genre));
    for (const int id : dishes) {
        Foods* const dish = FoodManager::getInstance()->getFood(id);
        // Ids without a food are passed over; if no other row is left, the stove counts as empty.
        if (!dish) continue;
        // The Cooking object is kept while the dish stays the same, so repeated calls return one
        // object rather than a new one each time.
        if (!cooking || &cooking->getFoods() != dish) cooking = Cooking::create(*dish, stoveId);
        return cooking;
    }
    cooking = nullptr;
    return nullptr;
}

bool Stove::getIsEmpty() const {
    const ref<Cooking> dish = getCooking();
    return !dish;
}

bool Stove::finishedCooking() const {
    const ref<Cooking> dish = getCooking();
    return dish && dish->finishedCooking();
}

int64_t Stove::getFinishCookingTime() const {
    const ref<Cooking> dish = getCooking();
    return dish ? dish->getFinishCookingTime() : 0;
}

bool Stove::canStartCooking(const Foods& dish) const {
    return getIsEmpty() && !getIsForExpand() && CookingGenre{dish.getGenreId()} == genre;
}

bool Stove::startCooking(Foods& dish) {
    return transaction([&] {
        // The conditions are tested inside the transaction, together with the start that relies on
        // them.
        if (!canStartCooking(dish) || !Cooking::create(dish, stoveId)->startCooking()) return false;
        afterCommit([this] { events::cookFood.send(this); });
        return true;
    });
}

bool Stove::cleanUp() {
    return transaction([this] {
        const ref<Cooking> dish = getCooking();
        if (!dish) return false;
        const bool isDoubled = dish->cleanUp();
        afterCommit([=, this] {
            if (isDoubled) events::satisfyingCooking.send(this);
            events::getCooking.send(this);
        });
        return true;
    });
}

}  // namespace dov
