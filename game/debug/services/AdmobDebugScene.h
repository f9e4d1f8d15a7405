#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Shows the ad for any place in the game.
class AdmobDebugScene final : public Made<AdmobDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<AdmobDebugScene>(); }
    bool init();
};

}  // namespace dov
