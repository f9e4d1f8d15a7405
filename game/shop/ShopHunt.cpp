#include "game/shop/ShopHunt.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/core/tables/MasterTable.h"
#include "game/hunt/HuntItemManager.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/progress/UnlockManager.h"

namespace dov {

void ShopHunt::read(MasterColumns& columns) {
    columns("id", id)("hunt_item_id", contentId)("unlock_price", price)("levelup_prices", levelupPrices);
    item = HuntItemManager::getInstance()->getHuntItem(contentId);
    if (!item) return leaveOut(table);
    name = item->getName();
    unlockLevel = item->getUnlockLevel();
    isWorldMode = item->getIsWorldMode();
}

const std::string& ShopHunt::getTargetName() const {
    return HuntTargetManager::getInstance()->getHuntTarget(item->getTargetId())->getName();
}

int ShopHunt::getLevel() const { return item->getLevel(); }

bool ShopHunt::canGrow() const { return UnlockManager::isHuntItemPowerUpUnlocked(); }

std::string ShopHunt::getTitle() const {
    return format(getLevel() < 0 ? "「%s」を購入する？" : "「%s」をレベルアップする？", name);
}

std::string ShopHunt::getOkButton() const {
    return format(getLevel() < 0 ? LocalizedString("shop_hunt_title1", "購入 %d")
                                 : LocalizedString("shop_hunt_title2", "レベルアップ %d"),
                  getPrice());
}

std::string ShopHunt::getDescription() const {
    if (getLevel() < 0) return LocalizedString("shop_hunt_desc1", "「◯◯」がとれるようになる");
    return getLevel() % 2 == 0 ? LocalizedString("shop_hunt_desc2", "肉獲得量 +1")
                               : LocalizedString("shop_hunt_desc3", "獲物遭遇率 +5%");
}

bool ShopHunt::handOver() const { return item->levelup(); }

}  // namespace dov
