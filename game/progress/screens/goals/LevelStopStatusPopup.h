#pragma once

#include "game/progress/screens/goals/GoalPopupBase.h"

namespace dov {

/// Shown after the final goal: how much experience the next tickets need. If several bonuses are due, the
/// player takes them one by one.
class LevelStopStatusPopup final : public Made<LevelStopStatusPopup, GoalPopupBase> {
  public:
    bool init();

  private:
    void makeView();
    void getBonus();
};

}  // namespace dov
