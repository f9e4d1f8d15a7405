#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Sets what the game believes about the player's backup.
class BackupFlagDebugScene final : public Made<BackupFlagDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<BackupFlagDebugScene>(); }
    bool init();
};

}  // namespace dov
