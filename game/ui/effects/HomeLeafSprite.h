#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

/// One leaf or petal. It flutters along a random one of the predefined paths and is then removed.
class HomeLeafSprite : public Made<HomeLeafSprite, Sprite> {
  public:
    bool init(int kind);
    void startAnimation();
};

}  // namespace dov
