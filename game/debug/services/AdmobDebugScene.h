#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Shows the ad of any placement.
class AdmobDebugScene final : public Made<AdmobDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<AdmobDebugScene>(); }
    bool init();
};

}  // namespace dov
