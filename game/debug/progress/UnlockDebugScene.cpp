#include "game/debug/progress/UnlockDebugScene.h"

#include "game/core/UserData.h"
#include "game/progress/UnlockManager.h"

namespace dov {

namespace {

/// Reaches later goals one by one, as in the game. For an earlier one, only the stored number changes.
void moveToGoal(int goal) {
    const int steps = goal - UserData::getInstance()->getLastUnlockedId();
    if (steps <= 0) UserData::getInstance()->setLastUnlockedId(goal);
    for (int step = 0; step < steps; ++step) UnlockManager::unlockFeatures();
}

DebugRow goalRow(const UnlockManager::UnlockData& goal) {
    std::string label;
    std::string confirmation;
    for (const std::string& feature : UnlockManager::getUnlockFeatures(goal.id)) {
        label += feature + "\n";
        confirmation += " " + feature;
    }
    return {label + "までアンロック", [id = goal.id] { moveToGoal(id); },
            confirmation + "までアンロックしました"};
}

}  // namespace

bool UnlockDebugScene::init() {
    DebugRows goals = rowsOf(UnlockManager::getAllResources(), goalRow);
    if (!goals.empty()) goals.erase(goals.begin());
    return DebugListScene::init(std::move(goals), {.fontSize = 18});
}

}  // namespace dov
