#include "game/shop/ShopTrap.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/progress/UnlockManager.h"
#include "game/trap/TrapManager.h"

namespace dov {

void ShopTrap::read(MasterColumns& columns) {
    readRow(columns, "trap_id");
    Trap* const trap = TrapManager::getInstance()->getTrap(contentId);
    if (!trap) return leaveOut(table);
    setTool(*trap, trap->getMainTarget().targetId);
}

bool ShopTrap::canGrow() const { return UnlockManager::isTrapPowerUpUnlocked(); }

std::string ShopTrap::getTitle() const {
    return format(getLevel() < 0 ? LocalizedString("shop_trap_title1", "「%s」を購入する？")
                                 : LocalizedString("shop_trap_title2", "「%s」をレベルアップする？"),
                  name);
}

std::string ShopTrap::getOkButton() const {
    return format(getLevel() < 0 ? LocalizedString("shop_trap_ok_button1", "購入 %d")
                                 : LocalizedString("shop_trap_ok_button2", "レベルアップ %d"),
                  getPrice());
}

std::string ShopTrap::getDescription() const {
    if (getLevel() < 0) return format(LocalizedString("shop_trap_desc1", "「%s」がとれるようになる"), name);
    return getLevel() % 2 == 0 ? LocalizedString("shop_trap_desc2", "肉獲得量 +1")
                               : LocalizedString("shop_trap_desc3", "獲物遭遇率 +5%");
}

bool ShopTrap::handOver() const { return TrapManager::getInstance()->buyOrLevelupTrap(contentId); }

}  // namespace dov
