/*
 * Fills the popup for food with the number owned, the question and the pack size. The number owned
 * is read once, while the popup is built.
 */
#include "game/shop/screens/offers/ShopFoodBuyLayer.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/core/Foods.h"
#include "game/shop/ShopFood.h"

namespace dov {

bool ShopFoodBuyLayer::init(const ShopFood& goods) {
    if (!ShopBuyLayer::init(goods)) return false;
    addPackOffer(
        format(LocalizedString("shop_food_buy_layer_own", "所持数: %d個"), goods.getFood()->getOwnNum()),
        LocalizedString("shop_food_buy_layer_desc", "購入する？"),
        format(LocalizedString("shop_food_buy_layer_num", "%d個"), ShopFood::numAtOnce));
    return true;
}

}  // namespace dov
