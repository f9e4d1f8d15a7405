#pragma once

#include "game/progress/screens/goals/StopForUpdatePopupBase.h"

namespace dov {

/// Tells a player who has reached all goals that more come with an update. No screen opens it at present.
class UnlockStopForUpdatePopup final : public Made<UnlockStopForUpdatePopup, StopForUpdatePopupBase> {
  public:
    bool init();
};

}  // namespace dov
