#pragma once

#include "game/ui/talk/EventTalkScene.h"

namespace dov {

/// The vegetable trader's introduction, at the first tap.
class FoodExchangeEventScene final : public Made<FoodExchangeEventScene, EventTalkScene> {
  public:
    FoodExchangeEventScene();
    bool init();
};

}  // namespace dov
