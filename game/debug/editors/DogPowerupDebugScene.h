#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// The dog's powers, with a stepper for each level.
class DogPowerupDebugScene final : public Made<DogPowerupDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<DogPowerupDebugScene>(); }
    bool init();
};

}  // namespace dov
