#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Opens or closes the places abroad, and plays the talks that open them.
class WorldModeDebugScene final : public Made<WorldModeDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<WorldModeDebugScene>(); }
    bool init();
};

}  // namespace dov
