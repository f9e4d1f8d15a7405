#pragma once

#include "game/progress/screens/goals/GoalPopupBase.h"

namespace dov {

/// The next restaurant goal: the order that it asks for and what it brings. Confirming the goal leads to a
/// talk.
class UnlockPopup final : public Made<UnlockPopup, GoalPopupBase> {
  public:
    bool init();

  private:
    void unlock();
};

}  // namespace dov
