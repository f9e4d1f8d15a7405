#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Every treasure of the dog; a tap puts one on the home floor.
class JunkItemDebugScene final : public Made<JunkItemDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<JunkItemDebugScene>(); }
    bool init();
};

}  // namespace dov
