#pragma once

#include <functional>
#include <map>
#include <vector>

#include "engine/scene/Layer.h"
#include "game/home/HomeItemId.h"

namespace dov {

/// The ground in front of the restaurant, where things wait to be picked up. It only shows them: whatever is
/// thrown onto it is in the save already.
class HomeFloorLayer : public Made<HomeFloorLayer, Layer> {
  public:
    /// Lays out all that the save has on the floor, in rows, in place of the items that lay there.
    void putHomeFloorItem();

    /// What the dog has fetched hops from its mouth into a row.
    void putDogPickedItems(HomeItemId item, Vec2 dogPlace);
    /// What the dog throws in a fever comes in from the right; `landed` runs when it has come down.
    void throwFoodForFever(HomeItemId item, const std::function<void()>& landed);
    /// The guild's gifts (how many, by food) hop from their box into rows.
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
