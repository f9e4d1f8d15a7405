#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Brings the trap into the states that take hours to reach.
class TrapDebugScene final : public Made<TrapDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<TrapDebugScene>(); }
    bool init();
};

}  // namespace dov
