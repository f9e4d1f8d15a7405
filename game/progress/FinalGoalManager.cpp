/*
 * Checks the final goal's targets against the state of other managers and records the reward in
 * the user data. The targets are worked out afresh on each call, while the reward is a stored
 * flag, so it stays unlocked even if a target becomes unfinished again. unlockReward() does not
 * look at the targets; its caller has to ask didFinishAllTarget() first.
 */
#include "game/progress/FinalGoalManager.h"

#include <algorithm>

#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/progress/NoteManager.h"
#include "game/shop/ShopCookingManager.h"
#include "game/shop/ShopCostumeManager.h"

namespace dov {
namespace {

// True for an empty list, as std::all_of is, so a target without entries counts as finished.
template <class List, class Condition>
bool all(const List& list, Condition condition) {
    return std::all_of(list.begin(), list.end(), condition);
}

bool didCookAllDishes() {
    return all(FoodManager::getInstance()->getAllDishes(),
               [](const Foods* dish) { return dish->isUnlocked(); });
}

bool didGetAllBigTargets() {
    return all(HuntTargetManager::getInstance()->getAllResources(),
               [](const HuntTarget* animal) { return HuntRecord::didGetBigTarget(animal->getId()); });
}

/// Whether the player owns all goods of one shop section at their current maximum level.
template <class ShelfManager>
bool isBoughtUp() {
    return all(ShelfManager::getAllResources(), [](const ShopContent* goods) { return goods->isMaxLevel(); });
}

/// A late goal raises the limit of the levels, so this can become false again.
bool didLevelupAllCookingItems() { return isBoughtUp<ShopCookingManager>(); }
bool didGetAllCostume() { return isBoughtUp<ShopCostumeManager>(); }
bool didClearAllExtraOrder() { return UserData::getInstance()->getDidClearAllExtraOrder() == 1; }

}  // namespace

// Takes a plain int; a number outside GoalTarget counts as not finished.
bool FinalGoalManager::didFinish(int target) {
    switch (target) {
        case TargetAllDishes:
            return didCookAllDishes();
        case TargetAllBigTargets:
            return didGetAllBigTargets();
        case TargetAllCookingItems:
            return didLevelupAllCookingItems();
        case TargetAllCostumes:
            return didGetAllCostume();
        case TargetAllExtraOrders:
            return didClearAllExtraOrder();
        default:
            return false;
    }
}

bool FinalGoalManager::didFinishAllTarget() {
    // Relies on the targets being numbered without gaps. A new one needs a case in didFinish()
    // and, if it comes last, a new upper end here.
    for (int target = TargetAllDishes; target <= TargetAllExtraOrders; ++target)
        if (!didFinish(target)) return false;
    return true;
}

bool FinalGoalManager::didUnlockReward() {
    return UserData::getInstance()->getDidUnlockFinalGoalReward() == 1;
}

bool FinalGoalManager::unlockReward() {
    return transaction([] {
        // setNewFlag() waits for the commit, so the sounds are marked as new only once the reward
        // is saved.
        NoteManager::setNewFlag(NoteTypeSound, true);
        return UserData::getInstance()->setDidUnlockFinalGoalReward(1);
    });
}

void FinalGoalManager::changeRewardStatusForDebug(bool did) {
    UserData::getInstance()->setDidUnlockFinalGoalReward(did ? 1 : 0);
}

}  // namespace dov
