#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Stores the language that a developer wants to see. This edition has only one, so nothing reads it.
class LangDebugScene final : public Made<LangDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<LangDebugScene>(); }
    bool init();
};

}  // namespace dov
