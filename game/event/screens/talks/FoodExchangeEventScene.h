#pragma once

#include "game/ui/talk/EventTalkScene.h"

namespace dov {

/// The talk that introduces the vegetable trader. The first tap on the trader leads to it.
class FoodExchangeEventScene final : public Made<FoodExchangeEventScene, EventTalkScene> {
  public:
    FoodExchangeEventScene();
    bool init();
};

}  // namespace dov
