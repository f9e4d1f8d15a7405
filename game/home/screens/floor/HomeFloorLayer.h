#pragma once

#include <functional>
#include <map>
#include <vector>

#include "engine/scene/Layer.h"
#include "game/home/HomeItemId.h"

namespace dov {

/// The ground in front of the restaurant, where items wait to be picked up. The layer only shows them: items
/// that are thrown onto it are already in the save.
class HomeFloorLayer : public Made<HomeFloorLayer, Layer> {
  public:
    /// Replaces the items on the layer with those of the save, laid out in rows.
    void putHomeFloorItem();

    /// Throws what the dog has fetched onto the floor, starting at `dogPlace`.
    void putDogPickedItems(HomeItemId item, Vec2 dogPlace);
    /// Throws the items of a fever in from the right, and calls `landed` when the first one has landed.
    void throwFoodForFever(HomeItemId item, const std::function<void()>& landed);
    /// Throws the guild's gifts (number by food id) from their box onto the floor, in rows.
    void throwGifts(Vec2 boxPlace, const std::map<int, int>& foods);

  private:
    struct Throw {
        int itemId;
        Vec2 to;
    };
    void throwInTurn(Vec2 from, const std::vector<Throw>& throws);
    void throwItem(Vec2 from, const Throw& what, const std::function<void()>& landed = {});
};

}  // namespace dov
