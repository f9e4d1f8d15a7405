#pragma once

#include "game/ui/talk/EventTalkScene.h"

namespace dov {

/// The talk that switches world mode on, for hunts overseas. Players who already know the extra orders get a
/// shorter version.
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
