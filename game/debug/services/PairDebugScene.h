#pragma once

#include "game/debug/frame/DebugScreen.h"

namespace dov {

/// Sends the requests of the pairing service one by one, and shows three of its responses.
class PairDebugScene final : public Made<PairDebugScene, DebugScreen> {
  public:
    static ref<Scene> createScene() { return Scene::with<PairDebugScene>(); }
    bool init();

  private:
    static void askForNumber();
    static void showFriends(const std::string& json);
};

}  // namespace dov
