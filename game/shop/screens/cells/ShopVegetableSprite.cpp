/*
 * Shows a food with the number of pieces that one purchase brings in front of its price.
 */
#include "game/shop/screens/cells/ShopVegetableSprite.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/shop/ShopFood.h"
#include "game/ui/Kit.h"

namespace dov {

bool ShopVegetableSprite::init(const ShopFood& goods) {
    // The price starts at 111 instead of 79 to make room for the number at 66.
    return ShopSprite::init(goods, {.pictureAt = {114, 148}, .priceAt = {111, 30}, .priceGap = 18});
}

void ShopVegetableSprite::makePrice() {
    kit::text(this, format(LocalizedString("shop_vegetable_sprite_num", "%d個"), ShopFood::numAtOnce),
              {66, 30}, 22, colors::white);
    ShopSprite::makePrice();
}

}  // namespace dov
