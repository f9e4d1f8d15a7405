#include "game/home/HuntPointRecovery.h"

#include "game/app/GATracker.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"

namespace dov {

bool huntPointRecovery::drinkRedcow() {
    UserData& player = *UserData::getInstance();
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
        TimeData::getInstance()->setLastHuntPointRecoverVideo(TimeManager::getInstance()->getCurrentTime());
    });
}

}  // namespace dov
