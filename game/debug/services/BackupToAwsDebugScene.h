#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// The steps and popups of the cloud backup, one by one. Responses to single steps are not shown.
class BackupToAwsDebugScene final : public Made<BackupToAwsDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<BackupToAwsDebugScene>(); }
    bool init();
};

}  // namespace dov
