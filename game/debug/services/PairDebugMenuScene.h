#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Changes the guild's data in the save: when its gifts are due, and the friends.
class PairDebugMenuScene final : public Made<PairDebugMenuScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<PairDebugMenuScene>(); }
    bool init();
};

}  // namespace dov
