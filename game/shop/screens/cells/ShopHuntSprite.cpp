/*
 * Shows a hunt item in the trap cell's layout, with its own description and a popup after the
 * first purchase.
 */
#include "game/shop/screens/cells/ShopHuntSprite.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/shop/ShopHunt.h"
#include "game/shop/screens/ShopHuntUnlockPopup.h"

namespace dov {

bool ShopHuntSprite::init(const ShopHunt& goods) {
    // The first purchase raises the level to 0, so later ones skip the popup. Captures the goods,
    // not the cell, which may be gone.
    afterPurchaseCallback = [&goods] {
        if (goods.getLevel() == 0) ShopHuntUnlockPopup::create(goods.getContentId())->show();
    };
    return initWithLevels(goods);
}

std::string ShopHuntSprite::getDesc() const {
    return format(isGrowing() ? LocalizedString("shop_hunt_sprite_desc1", "%s\n遭遇率・獲得量UP")
                              : LocalizedString("shop_hunt_sprite_desc2", "%s\nが捕れるようになる"),
                  goodsAs<ShopHunt>().getTargetName());
}

}  // namespace dov
