#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Every food, with a stepper for its stock.
class FoodDebugScene final : public Made<FoodDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<FoodDebugScene>(); }
    bool init();
};

}  // namespace dov
