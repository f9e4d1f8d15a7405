#pragma once

#include "game/ui/talk/EventTalkScene.h"

namespace dov {

/// The talk at whose end world mode is switched on. A player who has met the extra orders already hears a
/// shorter one.
class WorldModeStartEventScene final : public Made<WorldModeStartEventScene, EventTalkScene> {
  public:
    enum Talk { fitting = 0, full = 1, brief = 2 };

    WorldModeStartEventScene();
    bool init(int wanted);

  private:
    void proceed() override;
    void endEvent() override;
    void showBalloon();
    void hideBalloon();

    int talk = full;
    Node* balloon = nullptr;
};

}  // namespace dov
