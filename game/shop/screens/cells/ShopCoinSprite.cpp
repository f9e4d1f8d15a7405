/*
 * Shows a pack of coins in a shop cell with the default layout, and formats the number of coins
 * into its description.
 */
#include "game/shop/screens/cells/ShopCoinSprite.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/shop/ShopCoin.h"

namespace dov {

bool ShopCoinSprite::init(const ShopCoin& goods) { return ShopSprite::init(goods, {}); }

std::string ShopCoinSprite::getDesc() const {
    return format(LocalizedString("shop_coin_sprite_num", "%d枚"), goodsAs<ShopCoin>().getNum());
}

}  // namespace dov
