/*
 * Sells cookware levels for coins. Each table row is tied to a CookingItem, which then supplies
 * the level and the time saved and carries out the level-up when ShopContent::purchase calls
 * handOver.
 */
#include "game/shop/ShopCooking.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/core/OtherParameter.h"
#include "game/core/tables/MasterTable.h"
#include "game/progress/UnlockManager.h"
#include "game/restaurant/CookingItemManager.h"

namespace dov {

void ShopCooking::read(MasterColumns& columns) {
    columns("id", id)("cooking_item_id", contentId)("unlock_level", unlockLevel);
    columns("levelup_prices", levelupPrices);
    item = CookingItemManager::getInstance()->getCookingItem(contentId);
    // Here item stays null, so check isOnShelf before calling getLevel or anything else that uses
    // the item.
    if (!item) return leaveOut(table);
    name = item->getName();
}

int ShopCooking::getLevel() const { return item->getLevel(); }

bool ShopCooking::isOnShelf() const {
    return ShopContent::isOnShelf() && unlockLevel <= OtherParameter::getInstance()->getStopLevel();
}

bool ShopCooking::canGrow() const {
    // The same goal opens the levels of traps and cookware.
    return UnlockManager::isTrapPowerUpUnlocked();
}

int ShopCooking::getNextShorPer() const {
    // With a highest level of 5, level 4 asks for 5, and level 5 asks for 5 again instead of 6.
    return item->getShorPer(std::min(getLevel() + 1, item->getMaxLevel()));
}

std::string ShopCooking::getTitle() const {
    return format(LocalizedString("shop_cooking_title", "「%s」をレベルアップする？"), name);
}

std::string ShopCooking::getOkButton() const {
    return format(LocalizedString("shop_cooking_ok", "レベルアップ %d"), getPrice());
}

std::string ShopCooking::getDescription() const {
    // Level 0 counts as 0% without asking the item.
    const int now = getLevel() < 1 ? 0 : item->getShorPer(getLevel());
    return format(LocalizedString("shop_cooking_desc", "短縮時間 %d%% -> %d%%"), now, getNextShorPer());
}

bool ShopCooking::handOver() const { return item->levelup(); }

}  // namespace dov
