/*
 * Pays a hunt point for a share and sets the time from which the next one is due. isOpen decides
 * whether to offer the reward; pay checks only the time again, not the hunt points or the
 * tutorial.
 */
#include "game/services/ShareBonus.h"

#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/core/save/Transaction.h"
#include "game/progress/TutorialManager.h"

namespace dov::shareBonus {
namespace {

constexpr int secondsBetween = 86400;

bool isDue() { return gameTime() > TimeData::getInstance()->getNextShareBonusTime(); }

}  // namespace

bool isOpen() {
    return isDue() && UserData::getInstance()->getHuntPoint() < UserData::maxHuntPoint &&
           TutorialManager::didFinishTutorial();
}

bool pay() {
    // Both changes share one transaction, so the point is not stored without its new waiting time.
    return isDue() && transaction([] {
               UserData::getInstance()->increaseHuntPoint(1, false);
               TimeData::getInstance()->setNextShareBonusTime(gameTime() + secondsBetween);
           });
}

}  // namespace dov::shareBonus
