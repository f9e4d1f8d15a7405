#include "game/shop/ShopFood.h"

#include "game/core/FoodManager.h"
#include "game/core/tables/MasterTable.h"

namespace dov {

void ShopFood::read(MasterColumns& columns) {
    columns("id", id)("food_id", contentId)("price", price)("unlock_level", unlockLevel);
    food = FoodManager::getInstance()->getFood(contentId);
    if (!food) return leaveOut(table);
    name = food->getName();
    isWorldMode = food->getIsWorldMode();
}

bool ShopFood::handOver() const {
    food->increaseNum(numAtOnce);
    return true;
}

}  // namespace dov
