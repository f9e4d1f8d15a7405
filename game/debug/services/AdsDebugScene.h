#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Shows test ads, and makes the offers that wait for their time available at once.
class AdsDebugScene final : public Made<AdsDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<AdsDebugScene>(); }
    bool init();
};

}  // namespace dov
