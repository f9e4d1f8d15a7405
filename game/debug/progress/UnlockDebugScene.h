#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Moves the restaurant to any goal but the first.
class UnlockDebugScene final : public Made<UnlockDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<UnlockDebugScene>(); }
    bool init();
};

}  // namespace dov
