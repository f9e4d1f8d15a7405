#pragma once

#include "game/restaurant/screens/TabChild.h"

namespace dov {

/// The list of spot orders, a cell for each open slot. It may be left at any time, because a cell pays before
/// it celebrates.
class MissionSubDetailScene final : public Made<MissionSubDetailScene, TabChild> {
  public:
    bool init();

  private:
    void addList();
    void backToMissionTop();
    void backKey() override { backToMissionTop(); }
};

}  // namespace dov
