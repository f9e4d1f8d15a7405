/*
 * Passes the texts for traps to ShopToolBuyLayer, which chooses between the purchase and the
 * level-up texts.
 */
#include "game/shop/screens/offers/ShopTrapBuyLayer.h"

#include "game/app/LocalizedString.h"
#include "game/shop/ShopTrap.h"

namespace dov {

bool ShopTrapBuyLayer::init(const ShopTrap& goods) {
    // Both bonus texts take the food number before the chance, so translations must keep the two
    // placeholders in order.
    return ShopToolBuyLayer::init(
        goods, {.buy = LocalizedString("shop_trap_buy_layer_desc1", "で購入する？"),
                .levelUp = LocalizedString("shop_trap_buy_layer_desc2", "でレベルアップする？"),
                .catches = LocalizedString("shop_trap_buy_layer_desc3", "が獲れるようになる"),
                .before = LocalizedString("shop_trap_buy_layer_before", "獲得量+%d・遭遇率+%d%%"),
                .after = LocalizedString("shop_trap_buy_layer_after", "獲得量+%d・遭遇率+%d%%")});
}

}  // namespace dov
