/*
 * Leads the player along a chain of goals from a master table. The save holds only the id of the
 * last confirmed goal, and the next goal is looked up as that id plus one. Feature checks compare
 * the saved id with the goal that lists the feature. The home effect and the lessons live in the
 * settings, and they are switched on only after the transaction that confirms a goal has been
 * committed.
 */
#include "game/progress/UnlockManager.h"

#include <algorithm>

#include "engine/io/Settings.h"
#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/mission/MissionManager.h"
#include "game/progress/LevelStopBonusManager.h"
#include "game/progress/TutorialManager.h"
#include "game/shop/ShopManager.h"
#include "game/trap/TrapManager.h"

namespace dov {
namespace {

// An effect still to be played is remembered under this key between sessions, so renaming the key
// would forget it.
constexpr const char* effectIsDue = "DefaultKeyShouldShowUnlockEffect";

/// Features that are explained when the player next comes across them.
constexpr std::pair<int, int> lessons[] = {
    {UnlockManager::FeatureCookingStuff, TutorialManager::cookwareLevels},
    {UnlockManager::FeatureTrapPowerUp, TutorialManager::trapLevels},
    {UnlockManager::FeatureHuntItemPowerUp, TutorialManager::huntItemLevels},
};

struct Feature {
    int id = 0;
    std::string name;
    void read(MasterColumns& columns) { columns("id", id)("name", name); }
};

int lastConfirmed() { return UserData::getInstance()->getLastUnlockedId(); }

const UnlockManager::UnlockData* findGoal(int id) {
    return findRecord(UnlockManager::getAllResources(), &UnlockManager::UnlockData::id, id);
}

// Goal ids must follow each other without gaps: the first missing id gives null, which the callers
// take for the end of the chain.
const UnlockManager::UnlockData* nextGoal() { return findGoal(lastConfirmed() + 1); }

bool opens(const UnlockManager::UnlockData& goal, int feature) {
    return std::count(goal.unlockFeatureIds.begin(), goal.unlockFeatureIds.end(), feature) > 0;
}

}  // namespace

void UnlockManager::UnlockData::read(MasterColumns& columns) {
    columns("id", id)("need_mission_id", needMissionId)("hunt_target_id", huntTargetId);
    columns("unlock_feature_ids", unlockFeatureIds);
}

const std::vector<UnlockManager::UnlockData>& UnlockManager::getAllResources() {
    return masterTable<UnlockData>("unlock_list.json");
}

bool UnlockManager::getIsAllUnlocked() { return !nextGoal(); }

bool UnlockManager::isReached() {
    const UnlockData* goal = nextGoal();
    // Strictly greater: with needMissionId 5, the goal is reached from main mission 6 on, not
    // while 5 is still the current one.
    return goal ? UserData::getInstance()->getMainMissionId() > goal->needMissionId
                : LevelStopBonusManager::isReached();
}

std::string UnlockManager::getCurrentMissionName() {
    const UnlockData* goal = nextGoal();
    const Mission* order = goal ? MissionManager::getMainMission(goal->needMissionId) : nullptr;
    return order ? order->getName() : "";
}

std::string UnlockManager::getCurrentTargetName() {
    const UnlockData* goal = nextGoal();
    const HuntTarget* animal =
        goal ? HuntTargetManager::getInstance()->getHuntTarget(goal->huntTargetId) : nullptr;
    return animal ? animal->getName() : "";
}

std::vector<std::string> UnlockManager::getUnlockFeatures() { return getUnlockFeatures(lastConfirmed() + 1); }

std::vector<std::string> UnlockManager::getUnlockFeatures(int goalId) {
    std::vector<std::string> names;
    const UnlockData* goal = findGoal(goalId);
    // Going through the feature table instead of the goal's own ids gives the names in table order
    // and skips ids without a row.
    for (const Feature& feature : masterTable<Feature>("unlock_features.json"))
        if (goal && opens(*goal, feature.id)) names.push_back(feature.name);
    return names;
}

bool UnlockManager::unlockFeatures() {
    return transaction([] {
        const UnlockData* goal = nextGoal();
        if (!goal) return false;
        // From here on nextGoal() means the following goal, so the code below keeps using the
        // pointer fetched before.
        UserData::getInstance()->setLastUnlockedId(goal->id);
        const auto isNew = [goal](int feature) { return getFeatureUnlockLevel(feature) == goal->id; };
        // If the first trap can't be installed, this leaves before afterCommit is reached, so
        // neither the effect nor a lesson is switched on.
        if (isNew(FeatureTrap) && !TrapManager::getInstance()->installTrapForFirst()) return false;
        afterCommit([isNew] {
            settings().set(effectIsDue, true);
            for (const auto& [feature, lesson] : lessons)
                if (isNew(feature)) TutorialManager::setUnlockTutorial(lesson, true);
            settings().flush();  // at once, because a lost setting would not be written again
            ShopManager::refresh();
        });
        return true;
    });
}

int UnlockManager::getFeatureUnlockLevel(int feature) {
    int level = 0;
    // The last match wins: for a feature listed by goals 3 and 7 the level is 7, so it stays
    // locked, and does not count as new, when 3 is confirmed.
    for (const UnlockData& goal : getAllResources())
        if (opens(goal, feature)) level = goal.id;
    return level;
}

bool UnlockManager::isFeatureUnlocked(UnlockFeatureList feature) {
    return lastConfirmed() >= getFeatureUnlockLevel(feature);
}

bool UnlockManager::isHunterGuildUnlocked() { return lastConfirmed() > 1; }

bool UnlockManager::shouldShowUnlockEffect() { return settings().getBool(effectIsDue); }

void UnlockManager::finishUnlockEffect() { settings().set(effectIsDue, false); }

}  // namespace dov
