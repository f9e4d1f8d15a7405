#pragma once

#include <optional>

#include "game/restaurant/CookingGenre.h"
#include "tests/robot/Operation.h"
#include "tests/robot/deciding/Needs.h"

namespace dov::autoplay {

// What a sensible player picks from many. Prices, yields and recipes all come from the rules.

/// What is needed, or else the dearest dish that can be made of spare ingredients. Null for none.
const Foods* chooseDish(const Needs& needs, CookingGenre genre);
/// The place that gives what is lacking most.
int choosePlace(const Needs& needs);
/// Null when nothing is worth its price now, or the player saves for something.
const ShopContent* chooseForCoins(const Needs& needs);
const ShopContent* chooseForDia();
/// A dish that nobody needs. When there is no room, one of several stacks of an ingredient, and without the
/// dia for another tray whatever is missed least.
std::optional<StorehouseManager::Stack> chooseForSale(const Needs& needs);

}  // namespace dov::autoplay
