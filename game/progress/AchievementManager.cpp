#include "game/progress/AchievementManager.h"

#include <algorithm>

#include "engine/io/Settings.h"
#include "game/core/ResourceUtils.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTargetManager.h"

namespace dov {
namespace {

constexpr const char* badge = "DefaultKeyNewAchievement";

}  // namespace

void AchievementManager::initData() {
    const auto& rows = ResourceUtils::getMasterData("achievement.json");
    achievements.reserve(rows.size());
    for (const MasterDataRow& row : rows) achievements.emplace_back(row);
    checkGameCenterAchievement();
    checkAchievementCountBadgeNum();
    checkBigHuntCompCount();
}

std::vector<AchievementData*> AchievementManager::getAllResources() {
    std::vector<AchievementData*> all;
    for (AchievementData& achievement : achievements) all.push_back(&achievement);
    return all;
}

AchievementData* AchievementManager::getAchievementData(const std::string& key) {
    for (AchievementData& achievement : achievements)
        if (achievement.getKey() == key) return &achievement;
    return nullptr;
}

void AchievementManager::count(const std::string& key, int num) {
    if (AchievementData* achievement = getInstance()->getAchievementData(key))
        achievement->increaseCount(num);
}

void AchievementManager::checkAndIncreLogin() {
    constexpr int day = 86400;
    transaction([] {
        TimeData& times = *TimeData::getInstance();
        const int64_t now = TimeManager::getInstance()->getCurrentTime();
        const int64_t since = now - times.getLastLoginTimeForAchievement();
        if (since >= 0 && since < day) return;
        times.setLastLoginTimeForAchievement(now);
        if (since >= day) count("login_count");
    });
}

void AchievementManager::checkBigHuntCompCount() {
    constexpr const char* isDone = "DefaultKeyAchievementBigHuntBugFix";
    if (settings().getBool(isDone)) return;
    transaction([&] {
        AchievementData& achievement = *getAchievementData("big_hunt_comp_count");
        int missing = -achievement.getCurrentCount();
        for (const HuntTarget* target : HuntTargetManager::getInstance()->getAllResources())
            if (HuntRecord::didGetBigTarget(target->getId())) ++missing;
        afterCommit([] { settings().set(isDone, true); });
        return missing <= 0 || achievement.increaseCount(missing);
    });
}

int AchievementManager::getNewAchievementCount() { return settings().getInt(badge); }

void AchievementManager::checkAchievementCountBadgeNum() {
    const auto waiting = std::count_if(achievements.begin(), achievements.end(),
                                       [](const AchievementData& a) { return a.checkComplete(); });
    settings().set(badge, static_cast<int>(waiting));
}

void AchievementManager::checkGameCenterAchievement() {
    for (const AchievementData& achievement : achievements) achievement.checkAndUnlockGameCenterAchievement();
}

}  // namespace dov
