#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Shows the hunting place that a new hunt item has opened.
class ShopHuntUnlockPopup final : public Made<ShopHuntUnlockPopup, PopupBaseLayer> {
  public:
    bool init(int huntItemId);
};

}  // namespace dov
