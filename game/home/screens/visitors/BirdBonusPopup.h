#pragma once

#include "game/ui/YesNoPopup.h"

namespace dov {

/// The sparrow's question: whether the player watches a video for what it carries.
class BirdBonusPopup final : public Made<BirdBonusPopup, YesNoPopup> {
  public:
    bool init(Answer answered);
};

}  // namespace dov
