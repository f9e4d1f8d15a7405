#pragma once

#include "game/debug/frame/DebugScreen.h"

namespace dov {

/// Shows, creates and stores the id by which the guild identifies the player.
class DebugUserTokenScene final : public Made<DebugUserTokenScene, DebugScreen> {
  public:
    static ref<Scene> createScene() { return Scene::with<DebugUserTokenScene>(); }
    bool init();
};

}  // namespace dov
