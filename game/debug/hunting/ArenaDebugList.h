#pragma once

#include "game/chase/StageManager.h"
#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Lists the exam stages on the server that are still being designed. A tap downloads one and plays it.
class ArenaDebugList final : public Made<ArenaDebugList, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<ArenaDebugList>(); }
    bool init();

  private:
    using Entry = StageManager::ArenaDebugData;

    void reload();
    void download(const Entry& entry);
    static void play(const Entry& entry);
};

}  // namespace dov
