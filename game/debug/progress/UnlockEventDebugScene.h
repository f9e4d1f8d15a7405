#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Plays the talk of any restaurant goal.
class UnlockEventDebugScene final : public Made<UnlockEventDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<UnlockEventDebugScene>(); }
    bool init();
};

}  // namespace dov
