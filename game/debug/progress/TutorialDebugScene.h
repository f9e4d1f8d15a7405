#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Enters the opening tutorial at one of its steps, or shows a single explanation.
class TutorialDebugScene final : public Made<TutorialDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<TutorialDebugScene>(); }
    bool init();
};

}  // namespace dov
