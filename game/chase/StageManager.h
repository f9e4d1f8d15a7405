#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/base/Geometry.h"
#include "game/chase/Stage.h"

namespace dov {

class StageManager {
  public:
    /// Null when the table has no such stage.
    static ref<Stage> getStage(int id, const std::string& table = "minigame_stages.json");
    /// A random stage of the place; null when it has none.
    static ref<Stage> getStageFromMapId(int place, bool isPairHunt);
    /// The start positions of a stage type's scenery and the distance between its trees, by name.
    static std::map<std::string, Vec2> getStageObjectPosition(int type);

    // Stages in development, downloaded from the host. These functions are defined only in the library of the
    // debug tools. A message box reports a failed download, and a successful one if there is no `done`.
    struct ArenaDebugData {
        std::string id;
        int limitTime = 0;
        int targetSpeed = 0;
        int startDistance = 0;
    };
    using Callback = std::function<void()>;
    /// The last downloaded field, with the difficulty of the table's stage of that name, or of the first one.
    static ref<Stage> getStageForDebug();
    static void loadFromServer();
    static void loadArenaDebugStage(const std::string& id, Callback done, Callback failed = {});
    static void loadAndSaveDebugData(const std::string& url, Callback done = {}, Callback failed = {});
    /// The list is empty when the download fails.
    static void loadArenaListForDebug(std::function<void(const std::vector<ArenaDebugData>&)> done);
};

}  // namespace dov
