#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Calls the dia trader in or sends him away, and shows his visiting times.
class DiaExchangeDebugScene final : public Made<DiaExchangeDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<DiaExchangeDebugScene>(); }
    bool init();
};

}  // namespace dov
