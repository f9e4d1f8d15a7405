#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Links to the editors of what the player owns.
class DebugScene final : public Made<DebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<DebugScene>(); }
    bool init();
};

}  // namespace dov
