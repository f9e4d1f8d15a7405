#pragma once

#include "game/ui/BaseScene.h"

namespace dov {

/// The hall of the hunter exams: those that are open, with the next one to take on top.
class ArenaScene final : public Made<ArenaScene, BaseScene> {
  public:
    bool init();
    void onEnterTransitionDidFinish() override;

  private:
    void addFigures();
    void addExams();
    void backKey() override;
};

}  // namespace dov
