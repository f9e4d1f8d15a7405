/*
 * Keeps the running ordinary exam in UserData, as three values that ChefExams loads and stores
 * together as one Challenge.
 */
#include "game/arena/CookingArenaManager.h"

#include "game/core/UserData.h"

namespace dov {

ChefExams::Challenge CookingArenaManager::load() const {
    const UserData& player = *UserData::getInstance();
    // Filled by position, so the order must stay that of Challenge's fields: exam, stage,
    // deadline.
    return {player.getCurrentCookingArenaId(), player.getCurrentCookingArenaStageId(),
            player.getCurrentCookingArenaLimitTime()};
}

void CookingArenaManager::store(const Challenge& challenge) {
    UserData& player = *UserData::getInstance();
    player.setCurrentCookingArenaId(challenge.arenaId);
    player.setCurrentCookingArenaStageId(challenge.stageId);
    player.setCurrentCookingArenaLimitTime(challenge.deadline);
}

}  // namespace dov
