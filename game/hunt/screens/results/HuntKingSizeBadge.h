#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

/// The mark that pops up beside a king-size animal.
class HuntKingSizeBadge final : public Made<HuntKingSizeBadge, Sprite> {
  public:
    bool init() { return Sprite::init("images/hunt_event_icon_king.png"); }
    void startAnimation();
};

}  // namespace dov
