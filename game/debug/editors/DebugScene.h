#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Opens the editors for the player's values and possessions.
class DebugScene final : public Made<DebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<DebugScene>(); }
    bool init();
};

}  // namespace dov
