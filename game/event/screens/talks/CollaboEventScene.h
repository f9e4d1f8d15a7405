#pragma once

#include "game/ui/talk/EventTalkScene.h"

namespace dov {

/// The talk that introduces the crossover campaign, once, and leads to its exams.
class CollaboEventScene final : public Made<CollaboEventScene, EventTalkScene> {
  public:
    CollaboEventScene();
    bool init();

  private:
    void endEvent() override;
};

}  // namespace dov
