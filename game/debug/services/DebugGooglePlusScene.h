#pragma once

#include "game/backup/GooglePlusManager.h"
#include "game/debug/frame/DebugScreen.h"

namespace dov {

/// Writes the save to the saved game of the game services, as one of two made-up devices, and reads it back.
class DebugGooglePlusScene final : public Made<DebugGooglePlusScene, DebugScreen> {
  public:
    static ref<Scene> createScene() { return Scene::with<DebugGooglePlusScene>(); }
    bool init();

  private:
    void backUpAs(const std::string& deviceId);
    void signInTo(GooglePlusManager::AfterSigninProcess process);
    static void prepareTestSettings();
};

}  // namespace dov
