#pragma once

#include <string>

#include "engine/graphics/Sprite.h"

namespace dov {

/// A sparkling item on the home floor. A finger that taps it or sweeps over it picks it up.
class HomeItem : public Made<HomeItem, Sprite> {
  public:
    /// The table of the save that the item is stored in.
    enum HomeItemType { DogAutoBonus = 0, FloorItem = 1 };

    /// `id` is an item id as in HomeItemId.
    bool init(int id, HomeItemType type);
    static std::string getFileName(int id);

  private:
    void acquireIfUnder(const Touch& touch);
    void acquireItem();
    Act wayToItsPlace(int total);

    int itemId = 0;
    HomeItemType itemType = FloorItem;
    bool isAcquired = false;
};

}  // namespace dov
