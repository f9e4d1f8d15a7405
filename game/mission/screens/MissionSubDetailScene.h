#pragma once

#include "game/restaurant/screens/TabChild.h"

namespace dov {

/// The list of spot orders, a cell for each open slot. The player may leave at any time, because the rewards
/// are paid before the animations.
class MissionSubDetailScene final : public Made<MissionSubDetailScene, TabChild> {
  public:
    MissionSubDetailScene();
    bool init();

  private:
    void addList();
    void backToMissionTop();
    void backKey() override { backToMissionTop(); }
};

}  // namespace dov
