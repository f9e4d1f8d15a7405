#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Starts a hunt at any place, without a hunt point.
class HuntDebugScene final : public Made<HuntDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<HuntDebugScene>(); }
    bool init();
};

}  // namespace dov
