#include "game/hunt/HuntItem.h"

#include "game/core/tables/MasterTable.h"
#include "game/hunt/MapManager.h"

namespace dov {

void HuntItem::read(MasterColumns& columns) {
    HuntTool::read(columns);
    columns("target_id", targetId);
}

bool HuntItem::levelup() {
    return transaction([this] {
        // A new tool unlocks a place, so the map will open on the last page.
        if (!isOwn()) afterCommit([] { MapManager::resetMapPage(); });
        return HuntTool::levelup();
    });
}

}  // namespace dov
