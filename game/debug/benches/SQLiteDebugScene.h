#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Tests SQL on the save: one row reads its version, the other adds items to the home floor.
class SQLiteDebugScene final : public Made<SQLiteDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<SQLiteDebugScene>(); }
    bool init();
};

}  // namespace dov
