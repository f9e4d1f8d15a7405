/*
 * Gives tests short names for the player's data and for the owned number of a food.
 */
#pragma once

#include "game/core/FoodManager.h"
#include "game/core/UserData.h"

namespace dov::tests {

inline UserData& player() { return *UserData::getInstance(); }
inline int stockOf(int foodId) { return FoodManager::getInstance()->getFood(foodId)->getOwnNum(); }

}  // namespace dov::tests

using dov::tests::player;
using dov::tests::stockOf;
