#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Changes the stored status of the player's backup.
class BackupFlagDebugScene final : public Made<BackupFlagDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<BackupFlagDebugScene>(); }
    bool init();
};

}  // namespace dov
