#pragma once

#include "game/ui/BaseScene.h"

namespace dov {

/// The hall of the crossover campaign while none of its three exams is running.
class CollaboCookingArenaScene final : public Made<CollaboCookingArenaScene, BaseScene> {
  public:
    CollaboCookingArenaScene();
    bool init();
    void onEnterTransitionDidFinish() override;

  private:
    void backKey() override;
};

}  // namespace dov
