#pragma once

#include <vector>

#include "game/shop/ShopContent.h"

namespace dov {
class Foods;
}

/// What a player looks up before deciding. The robot and the simulated players of tests/economy share these.
namespace dov::lookups {

/// The MissionType of the order that carries the story on.
int storyType();
bool hasRecipeFor(int dishId);
/// As the meat of its animal or as one of its vegetables.
bool isFoundAt(int place, const Foods* food);
/// What the shop would sell from this shelf now, the cheapest first.
std::vector<const ShopContent*> onSale(ShopType shelf);

}  // namespace dov::lookups
