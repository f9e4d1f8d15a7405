#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Every recipe; a tap gives it to the player or takes it away.
class RecipeDebugScene final : public Made<RecipeDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<RecipeDebugScene>(); }
    bool init();
};

}  // namespace dov
