#pragma once

#include "game/ui/BaseScene.h"

namespace dov {

/// The hall of the chef exams while none is running: those that are open, with the next one to take on top.
class CookingArenaScene final : public Made<CookingArenaScene, BaseScene> {
  public:
    CookingArenaScene();
    bool init();
    void onEnterTransitionDidFinish() override;

  private:
    void addExams();
    void backKey() override;
};

}  // namespace dov
