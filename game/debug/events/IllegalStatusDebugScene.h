#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Marks the player as one who turned the clock back, or plays the talks about that.
class IllegalStatusDebugScene final : public Made<IllegalStatusDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<IllegalStatusDebugScene>(); }
    bool init();
};

}  // namespace dov
