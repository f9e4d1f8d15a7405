#pragma once

#include "game/debug/frame/DebugScreen.h"

namespace dov {

/// The cloud's table of devices: this device's id, and the flag that says its backup is still valid.
class AWSDebugScene final : public Made<AWSDebugScene, DebugScreen> {
  public:
    static ref<Scene> createScene() { return Scene::with<AWSDebugScene>(); }
    bool init();

  private:
    static void registerKey();
};

}  // namespace dov
