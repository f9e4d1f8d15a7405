/*
 * Computes the countdown to the next hunt point and adds single points for a redcow or a video.
 * Both ways of adding one change the point and its price or timestamp in the same transaction, so
 * neither is stored without the other.
 */
#include "game/home/HuntPointRecovery.h"

#include "game/app/GATracker.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/progress/TutorialManager.h"

namespace dov {

int64_t huntPointRecovery::secondsToNext() {
    const UserData& player = *UserData::getInstance();
    const bool isRefilling =
        player.getHuntPoint() < UserData::maxHuntPoint && TutorialManager::didFinishTutorial();
    // With 300 seconds left this returns 299, and with 1 second left 0.
    return isRefilling ? player.getHuntPointLeftTime() - 1 : 0;
}

bool huntPointRecovery::drinkRedcow() {
    UserData& player = *UserData::getInstance();
    // Checked before the transaction, so that a redcow isn't used up when the points are already
    // full.
    if (player.getRedcow() < 1 || player.getHuntPoint() >= UserData::maxHuntPoint) return false;
    return transaction([&] {
        player.increaseHuntPoint(1, false);
        player.useRedcow();
        afterCommit([] {
            GATracker::trackEvent(GATracker::Category::redcowConsume, "hunt_p_recover", "hunt_p_recover", 1);
        });
    });
}

bool huntPointRecovery::rewardVideo() {
    return transaction([] {
        UserData::getInstance()->increaseHuntPoint(1, false);
        TimeData::getInstance()->setLastHuntPointRecoverVideo(gameTime());
    });
}

}  // namespace dov
