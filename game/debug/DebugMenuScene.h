#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// The hub of the debug tools: each row opens a tool or does one thing to the game.
class DebugMenuScene final : public Made<DebugMenuScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<DebugMenuScene>(); }
    bool init();

  private:
    DebugRows makeRows();
    void addTestLabel();
};

}  // namespace dov
