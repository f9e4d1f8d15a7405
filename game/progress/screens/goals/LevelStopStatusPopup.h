#pragma once

#include "game/progress/screens/goals/GoalPopupBase.h"

namespace dov {

/// After the final goal: how much experience the next tickets need. Bonuses that have piled up are taken one
/// by one.
class LevelStopStatusPopup final : public Made<LevelStopStatusPopup, GoalPopupBase> {
  public:
    bool init();

  private:
    void makeView();
    void getBonus();
};

}  // namespace dov
