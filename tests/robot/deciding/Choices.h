#pragma once

#include <optional>

#include "game/restaurant/CookingGenre.h"
#include "tests/robot/Operation.h"
#include "tests/robot/deciding/Needs.h"

namespace dov::autoplay {

// Choices of a sensible player, based on the game's real prices and recipes.

/// A dish that is needed, or else the most valuable one that spare ingredients allow. Null if there is none.
const Foods* chooseDish(const Needs& needs, CookingGenre genre);
/// The place to hunt for what is needed most.
int choosePlace(const Needs& needs);
/// What to buy. Null if nothing is worth its price now, or if the player is saving up.
const ShopContent* chooseForCoins(const Needs& needs);
const ShopContent* chooseForDia();
/// A stack to sell: a dish that is not needed. If the storehouse overflows, also an ingredient that has
/// another stack, or the least useful stack if the player can't buy another tray.
std::optional<StorehouseManager::Stack> chooseForSale(const Needs& needs);

}  // namespace dov::autoplay
