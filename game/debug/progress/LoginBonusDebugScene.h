#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Makes the login bonus available, or sets its day.
class LoginBonusDebugScene final : public Made<LoginBonusDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<LoginBonusDebugScene>(); }
    bool init();
};

}  // namespace dov
