#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// The trap held a snake that had swallowed dia. They are the player's already.
class TrapRareEventPopup final : public Made<TrapRareEventPopup, PopupBaseLayer> {
  public:
    bool init(int dia);
};

}  // namespace dov
