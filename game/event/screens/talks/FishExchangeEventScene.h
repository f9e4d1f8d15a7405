#pragma once

#include "game/ui/talk/EventTalkScene.h"

namespace dov {

/// The fish trader's introduction, at the first tap.
class FishExchangeEventScene final : public Made<FishExchangeEventScene, EventTalkScene> {
  public:
    FishExchangeEventScene();
    bool init();
};

}  // namespace dov
