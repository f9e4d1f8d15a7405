#pragma once

#include "game/home/FloorItems.h"
#include "game/home/HomeItemCommiter.h"

namespace dov {

/// The floor items that the player has earned. Those that the dog gathers by itself are in
/// DogAutoBonusManager.
class HomeFloorItem final : public FloorItems {
  public:
    HomeFloorItem() : FloorItems(HomeItemCommiter::floorTable) {}
    int acquireItem(int id) const override {
        return HomeItemCommiter::getInstance()->increaseHomeFloorItem(id);
    }
};

}  // namespace dov
