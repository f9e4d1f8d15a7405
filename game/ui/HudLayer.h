#pragma once

#include "game/ui/ModalLayer.h"

namespace dov {

/// The overlay that turns while the game waits for an answer from outside.
class HudLayer : public Made<HudLayer, ModalLayer> {
  public:
    bool init();
};

}  // namespace dov
