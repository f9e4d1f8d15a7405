/*
 * Fills an exam from its master table columns and pays its reward through clearOnce.
 */
#include "game/chase/Arena.h"

#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"

namespace dov {

void Arena::read(MasterColumns& columns) {
    columns("id", id)("name", name)("desc", desc)("unlock_level", unlockLevel);
    columns("reward_dia", rewardDia)("reward_ticket", rewardTicket)("stage_ids", stageIds);
}

bool Arena::clear() {
    return clearOnce([this] {
        UserData& player = *UserData::getInstance();
        player.increaseDia(rewardDia, true);
        // The dia are paid first, and clearOnce receives the tickets' result.
        return player.increaseTicket(rewardTicket);
    });
}

}  // namespace dov
