#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Plays the butchering scene of any animal. The catch is invented, and the player gets nothing for it.
class SlaughterDebugScene final : public Made<SlaughterDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<SlaughterDebugScene>(); }
    bool init();
};

}  // namespace dov
