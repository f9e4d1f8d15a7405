#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Runs two fixed SQL statements on the save: one reads and one writes.
class SQLiteDebugScene final : public Made<SQLiteDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<SQLiteDebugScene>(); }
    bool init();
};

}  // namespace dov
