#pragma once

#include "game/home/FloorItems.h"
#include "game/home/HomeItemCommiter.h"

namespace dov {

/// The items on the home floor, except those that the dog finds while the player is away: they are in
/// DogAutoBonusManager.
class HomeFloorItem final : public FloorItems {
  public:
    HomeFloorItem() : FloorItems(HomeItemCommiter::floorTable) {}
    int acquireItem(int id) const override {
        return HomeItemCommiter::getInstance()->increaseHomeFloorItem(id);
    }
};

}  // namespace dov
