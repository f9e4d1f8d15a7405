#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Raises an achievement's count by one, or up to its next reward.
class AchievementDebugScene final : public Made<AchievementDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<AchievementDebugScene>(); }
    bool init();
};

}  // namespace dov
