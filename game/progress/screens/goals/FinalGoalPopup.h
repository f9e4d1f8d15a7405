#pragma once

#include "game/progress/screens/goals/GoalPopupBase.h"

namespace dov {

/// The five targets of the final goal, with a check on those that are done. Confirming it plays the game's
/// ending, and the reward is taken when the player closes that.
class FinalGoalPopup final : public Made<FinalGoalPopup, GoalPopupBase> {
  public:
    bool init();

  private:
    void unlock();
};

}  // namespace dov
