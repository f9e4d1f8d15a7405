#pragma once

#include "game/hunt/screens/results/HuntSuccessPopup.h"

namespace dov {

class TrapSuccessPopup final : public Made<TrapSuccessPopup, HuntSuccessPopup> {
  public:
    /// The count includes the trap's bonus.
    bool init(int targetId, int count, int weight, bool isBig, int trapId);
};

}  // namespace dov
