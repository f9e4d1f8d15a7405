#pragma once

#include "engine/graphics/NineSlice.h"

namespace dov {

class AchievementData;

/// One achievement: how far its next reward is, a lamp for each that was taken, and a button that takes a
/// waiting reward or else explains the achievement. All cells are made anew when a reward's popup closes,
/// because taking rewards is an achievement, too.
class AchievementCell final : public Made<AchievementCell, NineSlice> {
  public:
    bool init(AchievementData& shown);

  private:
    void makeAchievementCell();
    void addProgress();
    void addButton();
    void showComplete();

    AchievementData* achievement = nullptr;
};

}  // namespace dov
