#pragma once

#include "engine/graphics/NineSlice.h"

namespace dov {

class AchievementData;

/// One achievement: the progress towards its next reward, a lit lamp for each reward taken, and a button
/// until all are taken. All cells are rebuilt when a reward's popup closes, because one achievement counts
/// the rewards taken.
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
