#include "game/shop/ShopHunt.h"

#include "game/core/tables/MasterTable.h"
#include "game/hunt/HuntItemManager.h"
#include "game/progress/UnlockManager.h"

namespace dov {

void ShopHunt::read(MasterColumns& columns) {
    columns("id", id)("hunt_item_id", contentId)("unlock_price", price)("levelup_prices", levelupPrices);
    item = HuntItemManager::getInstance()->getHuntItem(contentId);
    name = item->getName();
    unlockLevel = item->getUnlockLevel();
    isWorldMode = item->getIsWorldMode();
}

int ShopHunt::getLevel() const { return item->getLevel(); }

bool ShopHunt::canGrow() const { return UnlockManager::isHuntItemPowerUpUnlocked(); }

bool ShopHunt::handOver() const { return item->levelup(); }

}  // namespace dov
