#pragma once

#include <string>

#include "game/core/OtherParameter.h"
#include "game/core/UserData.h"

/// PENDING(progress): what the header asks of the managers of these names until they are there. Whoever
/// brings one takes it out here.
namespace dov::pending {

struct LevelStopBonusManager {
    static bool isLevelStop() {
        return UserData::getInstance()->getRank() >= OtherParameter::getInstance()->getStopLevel();
    }
    static int getLeftNum() {
        const int need = OtherParameter::getInstance()->getStopLevelBonusNeedExp();
        return std::max(0, need - UserData::getInstance()->getExpForLevelStop());
    }
};

struct FinalGoalManager {
    static bool didUnlockReward() { return UserData::getInstance()->getDidUnlockFinalGoalReward() == 1; }
};

struct UnlockManager {
    static bool getIsAllUnlocked() { return false; }
    static bool isReached() { return false; }
    static std::string getCurrentTargetName() { return ""; }
};

struct AchievementManager {
    static int getNewAchievementCount() { return 0; }
};

}  // namespace dov::pending
