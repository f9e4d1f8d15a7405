#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Opens the chef exams. For the running exam, gives the player the dishes or leaves only ten seconds.
class CookingArenaDebugScene final : public Made<CookingArenaDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<CookingArenaDebugScene>(); }
    bool init();
};

}  // namespace dov
