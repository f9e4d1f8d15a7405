#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// The numbers that control ads and their rewards, as stored in the save.
class AdsParameterDebugScene final : public Made<AdsParameterDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<AdsParameterDebugScene>(); }
    bool init();
};

}  // namespace dov
