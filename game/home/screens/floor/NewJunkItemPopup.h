#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// The dog has found a treasure of a new kind. The dia for it are the player's already.
class NewJunkItemPopup final : public Made<NewJunkItemPopup, PopupBaseLayer> {
  public:
    /// False when there is no such kind.
    bool init(int junkItemId);
};

}  // namespace dov
