/*
 * Turns experience gathered at the last rank into tickets. The progress functions compare the
 * gathered with the needed amount; getBonus() checks and pays in one transaction and announces the
 * refilled hunt points after the commit.
 */
#include "game/progress/LevelStopBonusManager.h"

#include <algorithm>

#include "game/core/Events.h"
#include "game/core/OtherParameter.h"
#include "game/core/UserData.h"

namespace dov {
namespace {

int gathered() { return UserData::getInstance()->getExpForLevelStop(); }
int needed() { return OtherParameter::getInstance()->getStopLevelBonusNeedExp(); }

}  // namespace

bool LevelStopBonusManager::isLevelStop() {
    return UserData::getInstance()->getRank() >= OtherParameter::getInstance()->getStopLevel();
}

int LevelStopBonusManager::getLeftNum() { return std::max(0, needed() - gathered()); }

// Can exceed 100: 250 gathered with 100 needed gives 250.
float LevelStopBonusManager::getPer() {
    return static_cast<float>(gathered()) / static_cast<float>(needed()) * 100;
}

bool LevelStopBonusManager::isReached() { return gathered() >= needed(); }

bool LevelStopBonusManager::getBonus() {
    return transaction([] {
        if (!isReached()) return false;
        UserData& player = *UserData::getInstance();
        player.increaseTicket(OtherParameter::getInstance()->getStopLevelBonusTicket());
        player.setHuntPoint(UserData::maxHuntPoint);
        // The surplus is kept: 250 gathered with 100 needed leaves 150, enough for another bonus.
        player.changeExpForLevelStop(gathered() - needed());
        afterCommit([] { events::huntPointIncrease.send(); });
        return true;
    });
}

}  // namespace dov
