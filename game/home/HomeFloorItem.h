#pragma once

#include "game/home/FloorItems.h"

namespace dov {

/// What the player has earned and not picked up yet. What the dog gathers by itself has a table of its own,
/// see DogAutoBonusManager.
class HomeFloorItem : public FloorItems {
  public:
    HomeFloorItem() : FloorItems("home_floor_items") {}
};

}  // namespace dov
