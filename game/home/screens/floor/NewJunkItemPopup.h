#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Shown when the player has picked up the first treasure of a kind. Its dia bonus has already been paid.
class NewJunkItemPopup final : public Made<NewJunkItemPopup, PopupBaseLayer> {
  public:
    /// False when there is no such kind.
    bool init(int junkItemId);
};

}  // namespace dov
