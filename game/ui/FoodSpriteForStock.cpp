/*
 * Picks a food's picture by its number and keeps the number and count for later.
 */
#include "game/ui/FoodSpriteForStock.h"

#include "engine/base/Format.h"

namespace dov {

bool FoodSpriteForStock::init(int food, int count) {
    foodId = food;
    num = count;
    // Covers 500 to 999; 1000 is already outside.
    const bool isVegetable = food >= 500 && food < 1000;
    return Sprite::init(
        format(isVegetable ? "images/illust_food_ex_%d.png" : "images/illust_food_xs_%d.png", food));
}

}  // namespace dov
