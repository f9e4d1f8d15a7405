#pragma once

#include <vector>

#include "game/shop/ShopContent.h"

namespace dov {
class Foods;
}

/// What a player looks up before deciding. The robot and the simulated players of tests/economy share these.
namespace dov::lookups {

/// The MissionType of the story's current order.
int storyType();
bool hasRecipeFor(int dishId);
/// Whether the place has this food, as its animal's meat or as one of its vegetables.
bool isFoundAt(int place, const Foods* food);
/// What this section of the shop sells now, the cheapest first.
std::vector<const ShopContent*> onSale(ShopType shelf);

}  // namespace dov::lookups
