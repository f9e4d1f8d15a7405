#pragma once

#include "game/ui/ModalLayer.h"

namespace dov {

/// The overlay with a spinner, shown while the game waits for a server or the phone. It blocks the back key.
class HudLayer : public Made<HudLayer, ModalLayer> {
  public:
    bool init();
    void onEnter() override;
    void onExit() override;
};

}  // namespace dov
