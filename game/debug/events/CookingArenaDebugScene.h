#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Opens the chef exams, and brings the running one close to either end.
class CookingArenaDebugScene final : public Made<CookingArenaDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<CookingArenaDebugScene>(); }
    bool init();
};

}  // namespace dov
