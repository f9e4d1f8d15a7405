#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Counts an achievement up to its next reward, or by one.
class AchievementDebugScene final : public Made<AchievementDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<AchievementDebugScene>(); }
    bool init();
};

}  // namespace dov
