/*
 * Builds the popup that sells a pack of coins for dia. The base class takes the texts of the
 * confirmation and the thanks, and this init then adds the amount, the question and the price.
 */
#include "game/shop/screens/offers/ShopCoinBuyLayer.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/shop/ShopCoin.h"
#include "game/ui/PriceTag.h"

namespace dov {
namespace {

constexpr Vec2 numAt{255, 367};
constexpr Vec2 priceInBox{157, 47};

}  // namespace

bool ShopCoinBuyLayer::init(const ShopCoin& goods) {
    const Words texts{LocalizedString("shop_coin_sprite_confirm_title", "コインを買う"),
                      LocalizedString("shop_coin_sprite_confirm_body", "でコインを購入するワン？"),
                      LocalizedString("shop_coin_sprite_buy_title", "購入"),
                      LocalizedString("shop_coin_sprite_buy_body", "購入しました"), "coin"};
    // Runs before anything is added: it keeps the texts for buy(), and if it fails, the panels
    // stay untouched.
    if (!ShopDiaBuyLayer::init(goods, texts)) return false;
    kit::text(panel, format(LocalizedString("shop_coin_buy_layer_num", "%d枚"), goods.getNum()), numAt, 38);
    addLine(LocalizedString("shop_coin_buy_layer_desc", "購入する？"), 27, 25);
    kit::price(itemPanel, Currency::dia, goods.getPrice(), priceInBox, {.gap = 26});
    return true;
}

}  // namespace dov
