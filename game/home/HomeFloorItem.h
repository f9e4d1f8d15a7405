#pragma once

#include "game/home/FloorItems.h"
#include "game/home/HomeItemCommiter.h"

namespace dov {

/// What the player has earned and not picked up yet. What the dog gathers by itself has a table of its own,
/// see DogAutoBonusManager.
class HomeFloorItem final : public FloorItems {
  public:
    HomeFloorItem() : FloorItems(HomeItemCommiter::floorTable) {}
    int acquireItem(int id) const override {
        return HomeItemCommiter::getInstance()->increaseHomeFloorItem(id);
    }
};

}  // namespace dov
