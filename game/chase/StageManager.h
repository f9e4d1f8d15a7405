#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/base/Geometry.h"
#include "game/chase/Stage.h"

namespace dov {

/// Finds the stage for a chase.
class StageManager {
  public:
    /// Null when the table has no such stage.
    static ref<Stage> getStage(int id, const std::string& table = "minigame_stages.json");
    /// One of the place's own; null when it has none.
    static ref<Stage> getStageFromMapId(int place, bool isPairHunt);
    /// Where the scenery of a look begins, by name, and the distance between its trees.
    static std::map<std::string, Vec2> getStageObjectPosition(int type);

    // Stages that are still being designed, from the host. These exist only in the debug tools' library. A
    // download that fails says so in a message box, and so does one that succeeds without a `done`.
    struct ArenaDebugData {
        std::string id;
        int limitTime = 0;
        int targetSpeed = 0;
        int startDistance = 0;
    };
    using Callback = std::function<void()>;
    /// The field that was downloaded last, with the numbers of the table's stage of that name, or of its
    /// first.
    static ref<Stage> getStageForDebug();
    static void loadFromServer();
    static void loadArenaDebugStage(const std::string& id, Callback done, Callback failed = {});
    static void loadAndSaveDebugData(const std::string& url, Callback done = {}, Callback failed = {});
    /// The list is empty when the download fails.
    static void loadArenaListForDebug(std::function<void(const std::vector<ArenaDebugData>&)> done);
};

}  // namespace dov
