#pragma once

#include <utility>
#include <vector>

#include "engine/base/Instance.h"
#include "engine/io/PropertyList.h"
#include "game/core/Foods.h"

namespace dov {

/// The foods of the game. The returned pointers stay valid as long as the game runs. Lists are in the order
/// of the master table, unless they are sorted.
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
    /// The foods in stock. `isSorted` puts dishes before ingredients, and expensive foods first.
    std::vector<Foods*> getHoldingResources(bool isSorted);

    /// How many different ingredients, and how many different dishes, the player has ever had.
    int getUnlockedFoodsCount() const;
    int getUnlockedDishesCount() const;
    /// The number of storehouse shelves in use; a shelf holds up to 99 of one food.
    int getStorehouseCount() const;
    /// The height of a dish within its large picture, and the height of the empty space below it.
    std::pair<int, int> getIllustHeightData(int id) const;

  private:
    template <class Condition>
    std::vector<Foods*> select(Condition condition);

    std::vector<Foods> foods;  // never resized after initData
    Property heights;
};

}  // namespace dov
