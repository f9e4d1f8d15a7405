/*
 * Works out which dishes to cook and which foods are missing for a list of wishes. The constructor
 * counts the dishes on the stoves, and wish then reserves food through claim, which calls itself
 * for the ingredients of a dish that is short. Reservations add up in claimed and aren't undone,
 * so a changed stock needs a new Plan.
 */
#include "tests/economy/Plan.h"

#include <algorithm>

#include "game/core/FoodManager.h"
#include "game/restaurant/StoveManager.h"
#include "tests/robot/deciding/Lookups.h"

namespace dov::economy {

namespace {

Foods& foodOf(int id) { return *FoodManager::getInstance()->getFood(id); }

}  // namespace

std::vector<Stove*> ownStoves() {
    std::vector<Stove*> stoves;
    for (const CookingGenre genre : cookingGenres)
        for (Stove* stove : StoveManager::getInstance()->getStoves(genre))
            if (!stove->getIsForExpand()) stoves.push_back(stove);
    return stoves;
}

Plan::Plan() {
    for (const int dish : SQLiteBase::rows<int>("select type_id from cooking")) ++cooking[dish];
}

void Plan::wish(int foodId, int num) { claim(foodOf(foodId), num); }

void Plan::wish(const std::vector<Foods::Stuff>& stuffs) {
    for (const Foods::Stuff& stuff : stuffs) wish(stuff.foodId, stuff.num);
}

int Plan::spare(const Foods& food) const {
    const auto found = claimed.find(food.getId());
    return std::max(0, food.getOwnNum() - (found == claimed.end() ? 0 : found->second));
}

bool Plan::canSpare(const std::vector<Foods::Stuff>& stuffs) const {
    return std::ranges::all_of(
        stuffs, [this](const auto& stuff) { return spare(foodOf(stuff.foodId)) >= stuff.num; });
}

bool Plan::claim(Foods& food, int num) {
    const int id = food.getId();
    claimed[id] += num;
    // Counts only the shortage of this claim: with 2 in stock, 1 cooking and 4 claimed before, 2
    // more make 6, and min(2, 3) is 2.
    const int missing = std::min(num, claimed[id] - food.getOwnNum() - cooking[id]);
    // Food still cooking covers the claim but can't be used yet, hence false.
    if (missing <= 0) return claimed[id] <= food.getOwnNum();
    if (!food.isDish() || !lookups::hasRecipeFor(id)) {
        if (std::ranges::count(lacking, &food) == 0) lacking.push_back(&food);
        return false;
    }
    for (int portion = 0; portion < missing; ++portion) {
        bool isAllThere = true;
        for (const Foods::Stuff& stuff : food.getStuffs())
            isAllThere &= claim(foodOf(stuff.foodId), stuff.num);
        if (isAllThere) toCook.push_back(&food);
    }
    return false;
}

}  // namespace dov::economy
