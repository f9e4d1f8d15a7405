#pragma once

#include "game/ui/talk/EventTalkScene.h"

namespace dov {

/// One of the three talks for a player who turns the clock back. It counts as shown as soon as it opens.
class IllegalEventScene final : public Made<IllegalEventScene, EventTalkScene> {
  public:
    IllegalEventScene();
    bool init(int talk);
};

}  // namespace dov
