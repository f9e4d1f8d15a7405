#pragma once

#include "game/ui/BaseScene.h"

namespace dov {

/// The list of the open hunter exams. It is scrolled to the first one that isn't passed, or else to the last.
class ArenaScene final : public Made<ArenaScene, BaseScene> {
  public:
    ArenaScene();
    bool init();
    void onEnterTransitionDidFinish() override;

  private:
    void addFigures();
    void addExams();
    void backKey() override;
};

}  // namespace dov
