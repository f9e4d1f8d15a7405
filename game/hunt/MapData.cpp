/*
 * Loads a place of the map, finds the tool that unlocks it and draws the stage for a chase there.
 */
#include "game/hunt/MapData.h"

#include "game/core/RandManager.h"
#include "game/core/tables/MasterTable.h"
#include "game/hunt/HuntItemManager.h"

namespace dov {

void MapData::read(MasterColumns& columns) {
    columns("id", id)("name", name)("page_id", pageId)("difficulty", difficulty);
    columns("need_hunt_item_id", needHuntItemId);
    columns("hunting_event_id", huntingEventId)("rare_event_id", rareEventId);
    // The columns count from 1 and the arrays from 0, so event 1 goes to slot 0. The getters
    // subtract 1 to match.
    columns("vegetable_event_1_id", vegetableEventIds[0])("vegetable_event_1_freq", vegetableEventFreqs[0]);
    columns("vegetable_event_2_id", vegetableEventIds[1])("vegetable_event_2_freq", vegetableEventFreqs[1]);
    columns("vegetable_event_3_id", vegetableEventIds[2])("vegetable_event_3_freq", vegetableEventFreqs[2]);
    columns("hunting_event_freq", huntingEventFreq)("big_hunting_event_freq", bigHuntingEventFreq);
    columns("rare_event_freq", rareEventFreq)("rare_event_freq_after", rareEventFreqAfter);
    columns("redcow_event_freq", redcowEventFreq);
    columns("minigame_stage_type_id", stageTypeId)("minigame_stage_ids", stageIds);
    columns("pairhunt_minigame_stage_ids", pairHuntStageIds);
}

HuntItem* MapData::getNeedHuntItem() const {
    return HuntItemManager::getInstance()->getHuntItem(needHuntItemId);
}

bool MapData::isUnlocked() const {
    const HuntItem* item = getNeedHuntItem();
    // A place whose tool is not in the table stays locked.
    return item && item->isOwn();
}

int MapData::getStageIdRandomly(bool isPairHunt) const {
    const std::vector<int>& ids = isPairHunt ? pairHuntStageIds : stageIds;
    // An empty list would give the draw below an upper bound of -1.
    if (ids.empty()) return 0;
    // The upper bound can be drawn too, hence the minus 1: 3 stages give an index from 0 to 2.
    return ids[RandManager::getInstance()->generate(0, static_cast<int>(ids.size()) - 1)];
}

}  // namespace dov
