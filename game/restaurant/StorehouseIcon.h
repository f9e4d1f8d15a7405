#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

/// The small storehouse that slides in when foods are gained, and into which they fly.
class StorehouseIcon : public Made<StorehouseIcon, NineSlice> {
  public:
    // PENDING(header): the queue of flying foods.
    bool init() {
        return NineSlice::init("images/common_storehouse_bg.png", {0, 0, 93, 74}, {60, 0, 2, 74}, {256, 74});
    }
};

}  // namespace dov
