#pragma once

#include "game/ui/talk/EventTalkScene.h"

namespace dov {

/// The dia trader's introduction, at the first tap.
class DiaExchangeEventScene final : public Made<DiaExchangeEventScene, EventTalkScene> {
  public:
    DiaExchangeEventScene();
    bool init();
};

}  // namespace dov
