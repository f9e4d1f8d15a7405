#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Shown in the opening tutorial, where retrying a lost chase is free. The callback of `show` starts the next
/// try.
class HuntGameTutorialRetryPopup final : public Made<HuntGameTutorialRetryPopup, PopupBaseLayer> {
  public:
    bool init();
};

}  // namespace dov
