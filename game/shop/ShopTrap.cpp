#include "game/shop/ShopTrap.h"

#include "game/core/tables/MasterTable.h"
#include "game/progress/UnlockManager.h"
#include "game/trap/TrapManager.h"

namespace dov {

void ShopTrap::read(MasterColumns& columns) {
    columns("id", id)("trap_id", contentId)("unlock_price", price)("levelup_prices", levelupPrices);
    trap = TrapManager::getInstance()->getTrap(contentId);
    name = trap->getName();
    unlockLevel = trap->getUnlockLevel();
    isWorldMode = trap->getIsWorldMode();
}

int ShopTrap::getLevel() const { return trap->getLevel(); }

bool ShopTrap::canGrow() const { return UnlockManager::isTrapPowerUpUnlocked(); }

bool ShopTrap::handOver() const { return TrapManager::getInstance()->buyOrLevelupTrap(contentId); }

}  // namespace dov
