#include "game/progress/FinalGoalManager.h"

#include <algorithm>

#include "game/core/CostumeManager.h"
#include "game/core/FoodManager.h"
#include "game/core/MasterTable.h"
#include "game/core/UserData.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/progress/NoteManager.h"
#include "game/restaurant/CookingItemManager.h"

namespace dov {
namespace {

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

bool didLevelupAllCookingItems() {
    return all(CookingItemManager::getInstance()->getCookingItems(),
               [](const CookingItem* item) { return item->getLevel() == item->getMaxLevel(); });
}

bool didGetAllCostume() {
    struct Goods {
        int costume = 0;
        void read(MasterColumns& columns) { columns("costume_id", costume); }
    };
    // PENDING(shop): ask ShopCostumeManager
    return all(masterTable<Goods>("shop_costume.json"), [](const Goods& goods) {
        const Costume* costume = CostumeManager::getInstance()->getCostume(goods.costume);
        return costume && costume->isOwn();
    });
}

}  // namespace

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
            return UserData::getInstance()->getDidClearAllExtraOrder() == 1;
        default:
            return false;
    }
}

bool FinalGoalManager::didFinishAllTarget() {
    for (int target = TargetAllDishes; target <= TargetAllExtraOrders; ++target)
        if (!didFinish(target)) return false;
    return true;
}

bool FinalGoalManager::didUnlockReward() {
    return UserData::getInstance()->getDidUnlockFinalGoalReward() == 1;
}

bool FinalGoalManager::unlockReward() {
    return transaction([] {
        NoteManager::setNewFlag(NoteTypeSound, true);
        return UserData::getInstance()->setDidUnlockFinalGoalReward(1);
    });
}

void FinalGoalManager::changeRewardStatusForDebug(bool did) {
    UserData::getInstance()->setDidUnlockFinalGoalReward(did ? 1 : 0);
}

}  // namespace dov
