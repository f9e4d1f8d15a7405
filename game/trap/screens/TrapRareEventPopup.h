#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Shown when the trap has caught the snake that has swallowed dia. The dia have already been paid.
class TrapRareEventPopup final : public Made<TrapRareEventPopup, PopupBaseLayer> {
  public:
    bool init(int dia);
};

}  // namespace dov
