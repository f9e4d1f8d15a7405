/*
 * Passes the texts for hunt items to ShopToolBuyLayer, which picks among them and builds the
 * popup.
 */
#include "game/shop/screens/offers/ShopHuntBuyLayer.h"

#include "game/app/LocalizedString.h"
#include "game/shop/ShopHunt.h"

namespace dov {

bool ShopHuntBuyLayer::init(const ShopHunt& goods) {
    // The last two texts receive the food bonus first and the chance second, so translations must
    // keep that order.
    return ShopToolBuyLayer::init(
        goods, {.buy = LocalizedString("shop_hunt_buy_layer_desc1", "で購入する？"),
                .levelUp = LocalizedString("shop_hunt_buy_layer_desc2", "でレベルアップする？"),
                .catches = LocalizedString("shop_hunt_buy_layer_desc3", "が獲れるようになる"),
                .before = LocalizedString("shop_hunt_buy_layer_before", "獲得量+%d・遭遇率+%d%%"),
                .after = LocalizedString("shop_hunt_buy_layer_after", "獲得量+%d・遭遇率+%d%%")});
}

}  // namespace dov
