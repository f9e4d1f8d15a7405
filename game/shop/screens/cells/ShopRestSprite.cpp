/*
 * Shows a place to rest in the default layout, with its own lock text, bought note and
 * description.
 */
#include "game/shop/screens/cells/ShopRestSprite.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/shop/ShopRest.h"
#include "game/shop/ShopRestManager.h"

namespace dov {

bool ShopRestSprite::init(const ShopRest& goods) { return ShopSprite::init(goods, {}); }

void ShopRestSprite::makeLockSprite() {
    // The place to buy first has the id just below: 3 names 2. Without such an entry the name
    // stays empty.
    const ShopRest* const before = ShopRestManager::getShopRest(content->getId() - 1);
    addLock(format(LocalizedString("shop_rest_sprite_lock", "%sを購入"), before ? before->getName() : ""),
            47);
}

void ShopRestSprite::makeSoldOut() { addBought(LocalizedString("shop_rest_sprite_own", "購入済み")); }

std::string ShopRestSprite::getDesc() const { return goodsAs<ShopRest>().getDesc(); }

}  // namespace dov
