#pragma once

#include "game/app/screens/MenuBasePopup.h"

namespace dov {

/// The menu's list of achievements, an AchievementCell for each.
class AchievementPopup final : public Made<AchievementPopup, MenuBasePopup> {
  public:
    bool init();
};

}  // namespace dov
