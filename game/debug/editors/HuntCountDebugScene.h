#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Every hunting tool, with a stepper for how often it was used.
class HuntCountDebugScene final : public Made<HuntCountDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<HuntCountDebugScene>(); }
    bool init();
};

}  // namespace dov
