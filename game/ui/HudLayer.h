#pragma once

#include "game/ui/ModalLayer.h"

namespace dov {

/// The overlay that turns while the game waits for an answer from outside. It holds the back key.
class HudLayer : public Made<HudLayer, ModalLayer> {
  public:
    bool init();
    void onEnter() override;
    void onExit() override;
};

}  // namespace dov
