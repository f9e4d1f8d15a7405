#pragma once

#include "game/ui/talk/EventTalkScene.h"

namespace dov {

/// The talk that introduces the vegetable trader, at the first tap on him.
class FoodExchangeEventScene final : public Made<FoodExchangeEventScene, EventTalkScene> {
  public:
    FoodExchangeEventScene();
    bool init();
};

}  // namespace dov
