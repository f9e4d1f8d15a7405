#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Makes any main order the current one.
class MissionMainDebugScene final : public Made<MissionMainDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<MissionMainDebugScene>(); }
    bool init();
};

}  // namespace dov
