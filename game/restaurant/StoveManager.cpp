/*
 * Creates the stoves of each genre once, including those not bought yet, and answers questions by
 * filtering that one list with `select`. `initData` must run first, because until then the list is
 * empty. Which stoves are owned isn't stored in them: it follows from a level for each genre in
 * UserData and from the expansion table, so a purchase only raises the level.
 */
#include "game/restaurant/StoveManager.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "game/core/Foods.h"
#include "game/core/UserData.h"
#include "game/restaurant/Expansion.h"

namespace dov {
namespace {

constexpr int stovesAtFirst = 2;

const std::vector<Expansion>& expansions() { return masterTable<Expansion>("cooking_slot.json"); }

std::string levelKey(CookingGenre genre) { return format("cooking_slot_%d_level", static_cast<int>(genre)); }

}  // namespace

void StoveManager::initData() {
    // Callers receive pointers into this vector, so it must not reallocate once they are handed
    // out. The filling order, by genre and then by number, is also the order of the lists that
    // `select` returns.
    stoves.reserve(std::size(cookingGenres) * getMaxStoveNum());
    for (const CookingGenre genre : cookingGenres)
        for (int id = 1; id <= getMaxStoveNum(); ++id) stoves.emplace_back(genre, id);
}

template <class Condition>
std::vector<Stove*> StoveManager::select(CookingGenre genre, Condition condition) {
    std::vector<Stove*> found;
    // The genre is compared first, so the condition, which may query the save, runs only for
    // stoves that can match.
    for (Stove& stove : stoves)
        if ((genre == CookingGenre::all || stove.getCookingGenre() == genre) && condition(stove))
            found.push_back(&stove);
    return found;
}

std::vector<Stove*> StoveManager::getStoves(CookingGenre genre) {
    return select(genre, [this](const Stove& stove) {
        // With three owned stoves this lets numbers 1 to 4 through. When all are owned, no stove
        // has the next number and the list just ends.
        return stove.getStoveId() <= getOwnedStoveNum(stove.getCookingGenre()) + 1;
    });
}

Stove* StoveManager::getEmptyStove(CookingGenre genre, int stoveId) {
    const auto found = select(genre, [=](const Stove& stove) {
        return stove.getStoveId() == stoveId && !stove.getIsForExpand() && stove.getIsEmpty();
    });
    return found.empty() ? nullptr : found[0];
}

int StoveManager::getCompleteCookingNum(CookingGenre genre) {
    return static_cast<int>(select(genre, [](const Stove& stove) { return stove.finishedCooking(); }).size());
}

void StoveManager::cleanUpFinichedCooking(CookingGenre genre) {
    // The list is complete before the first stove is cleaned up, so emptying stoves doesn't
    // disturb the selection.
    for (Stove* stove : select(genre, [](const Stove& s) { return s.finishedCooking(); })) stove->cleanUp();
}

std::vector<Stove*> StoveManager::getCookingStoves() {
    return select(CookingGenre::all,
                  [](const Stove& stove) { return !stove.getIsEmpty() && !stove.finishedCooking(); });
}

Stove* StoveManager::getNextCompleteStove() {
    const auto cooking = getCookingStoves();
    // Of dishes that finish at the same time, the first in list order wins.
    const auto next = std::min_element(cooking.begin(), cooking.end(), [](const Stove* a, const Stove* b) {
        return a->getFinishCookingTime() < b->getFinishCookingTime();
    });
    return next == cooking.end() ? nullptr : *next;
}

bool StoveManager::isCookingByFoodId(int foodId) {
    return !select(CookingGenre::all, [=](const Stove& stove) {
                const ref<Cooking> cooking = stove.getCooking();
                return cooking && cooking->getFoods().getId() == foodId;
            }).empty();
}

int StoveManager::getMaxStoveNum() const { return stovesAtFirst + static_cast<int>(expansions().size()); }

int StoveManager::getOwnedStoveNum(CookingGenre genre) const {
    const int level = getSlotLevel(genre);
    // If the table has levels 1, 2 and 3, a slot level of 2 gives 2 + 2 = 4 stoves.
    return stovesAtFirst + static_cast<int>(std::count_if(expansions().begin(), expansions().end(),
                                                          [=](auto& one) { return one.level <= level; }));
}

int StoveManager::getSlotLevel(CookingGenre genre) const {
    return UserData::getInstance()->getValueForKey(levelKey(genre));
}

int StoveManager::getPriceForExpand(int slotLevel) const { return priceOfNext(expansions(), slotLevel); }

bool StoveManager::levelup(CookingGenre genre) {
    // Stoves exist only for the listed genres, so a level for another value would add nothing.
    if (std::ranges::count(cookingGenres, genre) == 0) return false;
    return transaction([&] {
        return getOwnedStoveNum(genre) < getMaxStoveNum() &&
               UserData::getInstance()->setValueForKey(levelKey(genre), getSlotLevel(genre) + 1);
    });
}

}  // namespace dov
