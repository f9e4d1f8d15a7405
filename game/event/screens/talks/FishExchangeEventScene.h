#pragma once

#include "game/ui/talk/EventTalkScene.h"

namespace dov {

/// The talk that introduces the fish trader, at the first tap on her.
class FishExchangeEventScene final : public Made<FishExchangeEventScene, EventTalkScene> {
  public:
    FishExchangeEventScene();
    bool init();
};

}  // namespace dov
