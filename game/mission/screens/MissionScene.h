#pragma once

#include "game/restaurant/screens/TabChild.h"

namespace dov {

/// The order tab: chef and dog above the card of the main order (after the last one, of the extra order) and
/// the card of the spot orders.
class MissionScene final : public Made<MissionScene, TabChild> {
  public:
    MissionScene();
    bool init();
    void onEnterTransitionDidFinish() override;

  private:
    void addFigures();
};

}  // namespace dov
