#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

/// One leaf or petal. It flutters once along one of the drawn paths, turning as it goes, and is gone.
class HomeLeafSprite : public Made<HomeLeafSprite, Sprite> {
  public:
    bool init(int kind);
    void startAnimation();
};

}  // namespace dov
