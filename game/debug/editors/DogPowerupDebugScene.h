#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// The dog's powers, each with a stepper for its level.
class DogPowerupDebugScene final : public Made<DogPowerupDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<DogPowerupDebugScene>(); }
    bool init();
};

}  // namespace dov
