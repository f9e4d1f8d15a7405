#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Plays the butchering of any animal. The big catch is made up, and nothing is paid for it.
class SlaughterDebugScene final : public Made<SlaughterDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<SlaughterDebugScene>(); }
    bool init();
};

}  // namespace dov
