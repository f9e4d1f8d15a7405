#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Puts the trap and its history into states that otherwise take hours to reach.
class TrapDebugScene final : public Made<TrapDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<TrapDebugScene>(); }
    bool init();
};

}  // namespace dov
