#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Plays the talk of any main order.
class MissionMainTalkDebugScene final : public Made<MissionMainTalkDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<MissionMainTalkDebugScene>(); }
    bool init();
};

}  // namespace dov
