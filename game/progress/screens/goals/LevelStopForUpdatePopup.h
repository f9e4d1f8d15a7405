#pragma once

#include "game/progress/screens/goals/StopForUpdatePopupBase.h"

namespace dov {

/// Tells a player of the last rank that more ranks come with an update. No screen opens it at present.
class LevelStopForUpdatePopup final : public Made<LevelStopForUpdatePopup, StopForUpdatePopupBase> {
  public:
    bool init();
};

}  // namespace dov
