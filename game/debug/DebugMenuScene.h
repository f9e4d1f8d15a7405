#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// The main menu of the debug tools. Most rows open a tool or run an action.
class DebugMenuScene final : public Made<DebugMenuScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<DebugMenuScene>(); }
    bool init();

  private:
    DebugRows makeRows();
    void addTestLabel();
};

}  // namespace dov
