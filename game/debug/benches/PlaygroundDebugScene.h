#pragma once

#include "game/debug/frame/DebugScreen.h"

namespace dov {

/// A bench for effects: a leaf, confetti, and two ways into the home.
class PlaygroundDebugScene final : public Made<PlaygroundDebugScene, DebugScreen> {
  public:
    static ref<Scene> createScene() { return Scene::with<PlaygroundDebugScene>(); }
    bool init();

  private:
    /// Lets a leaf fall.
    void hoge();
};

}  // namespace dov
