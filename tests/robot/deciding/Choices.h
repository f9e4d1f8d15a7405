#pragma once

#include <optional>

#include "game/restaurant/CookingGenre.h"
#include "tests/robot/Operation.h"
#include "tests/robot/deciding/Needs.h"

namespace dov::autoplay {

// The choices of a sensible player. Prices, yields and recipes all come from the rules.

/// A dish that is needed, or else the most valuable one that spare ingredients allow. Null if there is none.
const Foods* chooseDish(const Needs& needs, CookingGenre genre);
/// The place that has what is needed most.
int choosePlace(const Needs& needs);
/// Null if nothing is worth its price now, or if the player is saving up.
const ShopContent* chooseForCoins(const Needs& needs);
const ShopContent* chooseForDia();
/// A dish that is not needed. If the storehouse is full, also one of several stacks of an ingredient, or the
/// least useful stack when the player lacks the dia for another tray.
std::optional<StorehouseManager::Stack> chooseForSale(const Needs& needs);

}  // namespace dov::autoplay
