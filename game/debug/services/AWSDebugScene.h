#pragma once

#include "game/debug/frame/DebugScreen.h"

namespace dov {

/// Registers this device in the cloud's table, and checks or sets its backup flag.
class AWSDebugScene final : public Made<AWSDebugScene, DebugScreen> {
  public:
    static ref<Scene> createScene() { return Scene::with<AWSDebugScene>(); }
    bool init();

  private:
    static void registerKey();
};

}  // namespace dov
