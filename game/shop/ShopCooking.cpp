#include "game/shop/ShopCooking.h"

#include "game/core/OtherParameter.h"
#include "game/core/tables/MasterTable.h"
#include "game/progress/UnlockManager.h"
#include "game/restaurant/CookingItemManager.h"

namespace dov {

void ShopCooking::read(MasterColumns& columns) {
    columns("id", id)("cooking_item_id", contentId)("unlock_level", unlockLevel);
    columns("levelup_prices", levelupPrices);
    item = CookingItemManager::getInstance()->getCookingItem(contentId);
    name = item->getName();
}

int ShopCooking::getLevel() const { return item->getLevel(); }

bool ShopCooking::isOnShelf() const { return unlockLevel <= OtherParameter::getInstance()->getStopLevel(); }

bool ShopCooking::canGrow() const {
    // The same goal opens the levels of traps and cookware.
    return UnlockManager::isTrapPowerUpUnlocked();
}

bool ShopCooking::handOver() const { return item->levelup(); }

}  // namespace dov
