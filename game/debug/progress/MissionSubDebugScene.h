#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Puts any of the small random orders into the first slot.
class MissionSubDebugScene final : public Made<MissionSubDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<MissionSubDebugScene>(); }
    bool init();
};

}  // namespace dov
