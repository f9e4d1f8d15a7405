#pragma once

#include "game/debug/frame/DebugScreen.h"

namespace dov {

/// Shows, makes and stores the id under which the guild knows the player.
class DebugUserTokenScene final : public Made<DebugUserTokenScene, DebugScreen> {
  public:
    static ref<Scene> createScene() { return Scene::with<DebugUserTokenScene>(); }
    bool init();
};

}  // namespace dov
