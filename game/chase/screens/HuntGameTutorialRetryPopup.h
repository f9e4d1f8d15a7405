#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// In the opening tutorial a lost chase is tried again for nothing. Its button and the back key both close
/// it, and the callback of `show` begins the next try.
class HuntGameTutorialRetryPopup final : public Made<HuntGameTutorialRetryPopup, PopupBaseLayer> {
  public:
    bool init();
};

}  // namespace dov
