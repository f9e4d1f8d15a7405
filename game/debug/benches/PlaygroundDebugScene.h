#pragma once

#include "game/debug/frame/DebugScreen.h"

namespace dov {

/// Tries out effects: a leaf, confetti, and two transitions to the home.
class PlaygroundDebugScene final : public Made<PlaygroundDebugScene, DebugScreen> {
  public:
    static ref<Scene> createScene() { return Scene::with<PlaygroundDebugScene>(); }
    bool init();

  private:
    /// Lets a leaf fall.
    void hoge();
};

}  // namespace dov
