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
    /// Null when the table has no stage with this id.
    static ref<Stage> getStage(int id, const std::string& table = "minigame_stages.json");
    /// A random stage for a place of the world map; null when there is none.
    static ref<Stage> getStageFromMapId(int place, bool isPairHunt);
    /// Values for a stage type's scenery, by name: where road and trees start, and the distance between
    /// trees.
    static std::map<std::string, Vec2> getStageObjectPosition(int type);

    // Stages in development, which are downloaded from the server. These functions are defined only in the
    // debug tools' library. A message box reports a failed download, and a successful one if there is no
    // `done`.
    struct ArenaDebugData {
        std::string id;
        int limitTime = 0;
        int targetSpeed = 0;
        int startDistance = 0;
    };
    using Callback = std::function<void()>;
    /// The last downloaded stage. Its difficulty comes from the table's row with the same name, or from the
    /// first row.
    static ref<Stage> getStageForDebug();
    static void loadFromServer();
    static void loadArenaDebugStage(const std::string& id, Callback done, Callback failed = {});
    static void loadAndSaveDebugData(const std::string& url, Callback done = {}, Callback failed = {});
    /// The list is empty when the download fails.
    static void loadArenaListForDebug(std::function<void(const std::vector<ArenaDebugData>&)> done);
};

}  // namespace dov
