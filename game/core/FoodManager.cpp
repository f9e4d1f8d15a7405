/*
 * Loads the foods from the master table and answers queries about them. `initData` has to run
 * first; until then the lists are empty and `getFood` finds nothing. The list methods hand a
 * condition to `select`, which returns pointers into the vector. Stocks are asked of each food,
 * while the two unlocked counts query the save's table directly.
 */
#include "game/core/FoodManager.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "game/core/tables/Layout.h"
#include "game/core/tables/MasterTable.h"

namespace dov {

void FoodManager::initData() {
    if (!foods.empty()) return;  // pointers to the foods must stay valid
    // Hidden foods aren't stored at all, so `getFood` returns null for their ids too.
    for (const Foods& food : masterTable<Foods>("foods.json"))
        if (!food.isHidden()) foods.push_back(food);
    heights = layout::read("json/food_l/height.json");
}

template <class Condition>
std::vector<Foods*> FoodManager::select(Condition condition) {
    std::vector<Foods*> found;
    // By reference, because the addresses of the stored foods are handed out.
    for (Foods& food : foods)
        if (condition(food)) found.push_back(&food);
    return found;
}

Foods* FoodManager::getFood(int id) {
    const auto found =
        std::find_if(foods.begin(), foods.end(), [id](auto& food) { return food.getId() == id; });
    return found == foods.end() ? nullptr : &*found;
}

std::vector<Foods*> FoodManager::getAllResources() {
    return select([](const Foods&) { return true; });
}

std::vector<Foods*> FoodManager::getAllFoodStuffs() {
    return select([](const Foods& food) { return !food.isDish(); });
}

std::vector<Foods*> FoodManager::getAllDishes() {
    return select([](const Foods& food) { return food.isDish(); });
}

std::vector<Foods*> FoodManager::getAllVegetables() {
    return select([](const Foods& food) { return food.isVegetable(); });
}

// Includes fish with an id below 500, because `isMeat` looks only at the id.
std::vector<Foods*> FoodManager::getAllMeats() {
    return select([](const Foods& food) { return food.isMeat(); });
}

std::vector<Foods*> FoodManager::getAllMeatsWithoutFish() {
    return select([](const Foods& food) { return food.isMeat() && !food.isFish(); });
}

std::vector<Foods*> FoodManager::getAllFish() {
    return select([](const Foods& food) { return food.isFish(); });
}

std::vector<Foods*> FoodManager::getHoldingResources(bool isSorted) {
    std::vector<Foods*> held = select([](const Foods& food) { return food.getOwnNum() > 0; });
    if (isSorted)
        std::stable_sort(held.begin(), held.end(), [](const Foods* a, const Foods* b) {
            // Dishes selling for 50 and 80 and a meat for 200 come out as 80, 50, 200. Equal
            // prices keep the table's order.
            return a->isDish() != b->isDish() ? a->isDish() : a->getCoinServe() > b->getCoinServe();
        });
    return held;
}

int FoodManager::getUnlockedFoodsCount() const {
    // Rows stay when a stock drops to 0, so this also counts foods that are used up.
    return SQLiteBase::value<int>(0, "select count(*) from foods where type_id<1000");
}

int FoodManager::getUnlockedDishesCount() const {
    return SQLiteBase::value<int>(0, "select count(*) from foods where type_id>=1000");
}

int FoodManager::getStorehouseCount() const {
    constexpr int shelf = 99;
    int shelves = 0;
    // Each food starts its own shelf, and a partly filled shelf counts as one: 99 pieces take 1,
    // 100 take 2, and 0 take none.
    for (const Foods& food : foods) shelves += food.getOwnNum() / shelf + (food.getOwnNum() % shelf > 0);
    return shelves;
}

std::pair<int, int> FoodManager::getIllustHeightData(int id) const {
    const Property& dish = heights[format("illust_food_l_%d", id)];
    return {static_cast<int>(dish["height"].number()), static_cast<int>(dish["bottom_y"].number())};
}

}  // namespace dov
