#pragma once

#include "game/ui/BaseScene.h"

namespace dov {

/// The list of open chef exams, shown while none is running. It opens at the next exam to take.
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
