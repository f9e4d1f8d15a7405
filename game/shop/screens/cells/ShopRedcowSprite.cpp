/*
 * Opens the buy popup for a pack of redcows only if there is room for it, and shows a message
 * otherwise.
 */
#include "game/shop/screens/cells/ShopRedcowSprite.h"

#include "game/app/LocalizedString.h"
#include "game/shop/ShopRedcow.h"
#include "game/ui/AlertView.h"

namespace dov {

bool ShopRedcowSprite::init(const ShopRedcow& goods) {
    return ShopSprite::init(goods, {.pictureAt = {114, 148}});
}

void ShopRedcowSprite::purchase() {
    // The base cell checks canBuy first, so its shortage message takes precedence.
    if (goodsAs<ShopRedcow>().hasRoom()) return ShopSprite::purchase();
    AlertView::showMessageBox(
        LocalizedString("shop_redcow_sprite_max_title", "購入"),
        LocalizedString("shop_redcow_sprite_max_body", "これ以上レッドカウを\n持てないよ！"));
}

}  // namespace dov
