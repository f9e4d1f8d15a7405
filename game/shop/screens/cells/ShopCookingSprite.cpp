/*
 * Shows cookware in a cell with stars for its level, reusing the trap cell's setup and sold out
 * note.
 */
#include "game/shop/screens/cells/ShopCookingSprite.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/restaurant/CookingItem.h"
#include "game/shop/ShopCooking.h"

namespace dov {

bool ShopCookingSprite::init(const ShopCooking& goods) { return initWithLevels(goods, {114, 172}); }

// Unlike the trap cell, an unlocked item below its highest level shows its price even while it is
// not for sale.
bool ShopCookingSprite::isSoldOut() const { return content->isMaxLevel(); }

void ShopCookingSprite::makePrice() {
    ShopSprite::makePrice();  // NOLINT(bugprone-parent-virtual-call): skips ShopTrapSprite's stamp
    updateStarLevel();
}

std::string ShopCookingSprite::getDesc() const {
    return format(LocalizedString("shop_cooking_sprite_desc", "「%s」\n時間短縮"),
                  goodsAs<ShopCooking>().getCooking()->getCookingName());
}

}  // namespace dov
