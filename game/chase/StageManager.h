#pragma once

#include <map>
#include <string>

#include "engine/base/Geometry.h"
#include "game/chase/Stage.h"

namespace dov {

/// Finds the stage for a chase. PENDING(debug): for the developers' tools, stages from their server.
class StageManager {
  public:
    /// Null when the table has no such stage.
    static ref<Stage> getStage(int id, const std::string& table = "minigame_stages.json");
    /// One of the place's own; null when it has none.
    static ref<Stage> getStageFromMapId(int place, bool isPairHunt);
    /// Where the scenery of a look begins, by name, and the distance between its trees.
    static std::map<std::string, Vec2> getStageObjectPosition(int type);
};

}  // namespace dov
