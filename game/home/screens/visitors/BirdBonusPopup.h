#pragma once

#include "game/ui/YesNoPopup.h"

namespace dov {

/// Asks whether the player wants to watch a video for the item that the sparrow carries.
class BirdBonusPopup final : public Made<BirdBonusPopup, YesNoPopup> {
  public:
    bool init(Answer answered);
};

}  // namespace dov
