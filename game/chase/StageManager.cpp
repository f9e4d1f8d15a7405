/*
 * Builds stages from the rows of a master table and reads the scenery's layout values. Each
 * successful lookup creates a new Stage, so changes to one don't reach the next.
 */
#include "game/chase/StageManager.h"

#include "engine/base/Format.h"
#include "game/core/tables/Layout.h"
#include "game/core/tables/ResourceUtils.h"
#include "game/hunt/MapManager.h"

namespace dov {

ref<Stage> StageManager::getStage(int id, const std::string& table) {
    for (const MasterDataRow& row : ResourceUtils::getMasterData(table))
        if (row.integer("id") == id) return Stage::create(row);
    return nullptr;
}

ref<Stage> StageManager::getStageFromMapId(int place, bool isPairHunt) {
    const MapData* data = MapManager::getInstance()->getMapData(place);
    // An unknown place ends here as null; an id that the table lacks ends as null in getStage.
    return data ? getStage(data->getStageIdRandomly(isPairHunt)) : nullptr;
}

std::map<std::string, Vec2> StageManager::getStageObjectPosition(int type) {
    std::map<std::string, Vec2> places;
    const Property file = layout::read(format("json/hunt_stage_type_%d.json", type));
    for (const auto& [name, place] : file.map()) places[name] = layout::point(place);
    return places;
}

}  // namespace dov
