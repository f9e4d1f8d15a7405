#pragma once

#include "game/chase/StageManager.h"
#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// The exam stages that are still being designed, as the host lists them. A tap downloads one and plays it.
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
