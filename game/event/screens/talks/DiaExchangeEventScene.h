#pragma once

#include "game/ui/talk/EventTalkScene.h"

namespace dov {

/// The talk that introduces the dia trader, at the first tap on him.
class DiaExchangeEventScene final : public Made<DiaExchangeEventScene, EventTalkScene> {
  public:
    DiaExchangeEventScene();
    bool init();
};

}  // namespace dov
