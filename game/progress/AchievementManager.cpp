/*
 * Finds achievements by key, counts actions for them and keeps the number of waiting rewards in
 * the settings. count() raises an achievement, whose store then has
 * checkAchievementCountBadgeNum() go through all of them and save the result. The badge can
 * therefore be read from the settings without creating the manager.
 */
#include "game/progress/AchievementManager.h"

#include "engine/io/Settings.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTargetManager.h"

namespace dov {
namespace {

constexpr const char* badge = "DefaultKeyNewAchievement";
constexpr const char* bigCatchesAreCounted = "DefaultKeyAchievementBigHuntBugFix";

}  // namespace

AchievementManager::AchievementManager() : achievements("achievement.json") {}

void AchievementManager::initData() {
    checkGameCenterAchievement();
    checkBigHuntCompCount();
    checkAchievementCountBadgeNum();
}

// Compares the recorded big catches with the count and adds only the difference: 7 caught and 5
// counted adds 2. A count that is already higher stays as it is.
void AchievementManager::checkBigHuntCompCount() {
    AchievementData* achievement = getAchievementData("big_hunt_comp_count");
    if (!achievement || settings().getBool(bigCatchesAreCounted)) return;
    transaction([achievement] {
        int caught = 0;
        for (const HuntTarget* animal : HuntTargetManager::getInstance()->getAllResources())
            if (HuntRecord::didGetBigTarget(animal->getId())) ++caught;
        const int missing = caught - achievement->getCurrentCount();
        if (missing > 0) achievement->increaseCount(missing);
        // Set only after the commit, so that a rolled back correction is tried again the next
        // time.
        afterCommit([] { settings().set(bigCatchesAreCounted, true); });
    });
}

AchievementData* AchievementManager::getAchievementData(const std::string& key) {
    for (AchievementData* achievement : getAllResources())
        if (achievement->getKey() == key) return achievement;
    return nullptr;
}

// A key without an achievement is ignored.
void AchievementManager::count(const std::string& key, int num) {
    if (AchievementData* achievement = getInstance()->getAchievementData(key))
        achievement->increaseCount(num);
}

void AchievementManager::checkAndIncreLogin() {
    constexpr int day = 86400;
    getInstance();  // creating the manager updates the badge, even if no login is counted
    transaction([] {
        TimeData& times = *TimeData::getInstance();
        const int64_t now = gameTime();
        // After 90000 seconds a login counts. After 80000 nothing is written, so the 24 hours keep
        // running from the stored time. A negative difference means that the clock went back: the
        // new time is stored without counting, and the wait starts again from there.
        const int64_t since = now - times.getLastLoginTimeForAchievement();
        if (since >= 0 && since < day) return;
        times.setLastLoginTimeForAchievement(now);
        if (since >= day) count("login_count");
    });
}

int AchievementManager::getNewAchievementCount() { return settings().getInt(badge); }

void AchievementManager::checkAchievementCountBadgeNum() {
    int waiting = 0;
    for (const AchievementData* achievement : getAllResources())
        if (achievement->checkComplete()) ++waiting;
    settings().set(badge, waiting);
}

void AchievementManager::checkGameCenterAchievement() {
    for (const AchievementData* achievement : getAllResources())
        achievement->checkAndUnlockGameCenterAchievement();
}

}  // namespace dov
