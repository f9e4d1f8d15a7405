#pragma once

#include "game/ui/BaseScene.h"

namespace dov {

/// The list of open chef exams, shown while none is running. The next exam to take is on top.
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
