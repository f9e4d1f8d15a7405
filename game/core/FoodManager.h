#pragma once

#include <utility>
#include <vector>

#include "engine/base/Instance.h"
#include "engine/io/PropertyList.h"
#include "game/core/Foods.h"

namespace dov {

/// The catalogue of all foods. What it hands out stays valid as long as the game runs; lists are in the order
/// of the catalogue.
class FoodManager : public Instance<FoodManager> {
  public:
    void initData();
    /// Drops the cached copies of the save, so that the stocks are read again.
    void refresh() { save::invalidateCaches(); }

    /// Null when there is no such food.
    Foods* getFood(int id);
    std::vector<Foods*> getAllResources();
    std::vector<Foods*> getAllFoodStuffs();
    std::vector<Foods*> getAllDishes();
    std::vector<Foods*> getAllVegetables();
    std::vector<Foods*> getAllMeats();
    std::vector<Foods*> getAllMeatsWithoutFish();
    std::vector<Foods*> getAllFish();
    /// What the player has in stock. Sorted: dishes first, and the dearest first.
    std::vector<Foods*> getHoldingResources(bool isSorted);

    /// How many different ingredients, and how many different dishes, the player has ever had.
    int getUnlockedFoodsCount() const;
    int getUnlockedDishesCount() const;
    /// The shelves in use: each takes 99 of one food.
    int getStorehouseCount() const;
    /// Where the dish lies in its large picture: its height, and what is free below it.
    std::pair<int, int> getIllustHeightData(int id) const;

  private:
    template <class Condition>
    std::vector<Foods*> select(Condition condition);

    std::vector<Foods> foods;  // never grows after it was filled
    Property heights;
};

}  // namespace dov
