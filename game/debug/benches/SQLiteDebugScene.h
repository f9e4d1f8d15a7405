#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Two fixed statements on the save: one that reads and one that writes.
class SQLiteDebugScene final : public Made<SQLiteDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<SQLiteDebugScene>(); }
    bool init();
};

}  // namespace dov
