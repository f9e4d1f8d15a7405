#include "game/shop/ShopHunt.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/hunt/HuntItemManager.h"
#include "game/progress/UnlockManager.h"

namespace dov {

void ShopHunt::read(MasterColumns& columns) {
    readRow(columns, "hunt_item_id");
    HuntItem* const item = HuntItemManager::getInstance()->getHuntItem(contentId);
    if (!item) return leaveOut(table);
    setTool(*item, item->getTargetId());
}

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

bool ShopHunt::handOver() const { return tool->levelup(); }

}  // namespace dov
