/*
 * Builds the popup that sells a comfort item for dia. Once the base init has stored the texts, the
 * description goes on the panel, and the question and price go into the item box.
 */
#include "game/shop/screens/offers/ShopRestBuyLayer.h"

#include "game/app/LocalizedString.h"
#include "game/shop/ShopRest.h"
#include "game/ui/PriceTag.h"

namespace dov {
namespace {

// This position is relative to the panel, the next two to itemPanel; they can't be swapped between
// parents.
constexpr Vec2 descAt{256, 355};
constexpr Vec2 questionInBox{210, 101};
constexpr Vec2 priceInBox{164, 45};

}  // namespace

bool ShopRestBuyLayer::init(const ShopRest& goods) {
    const Words texts{LocalizedString("shop_rest_sprite_confirm_title", "購入"),
                      LocalizedString("shop_rest_sprite_confirm_body", "で購入するワン？"),
                      LocalizedString("shop_rest_sprite_buy_title", "購入"),
                      LocalizedString("shop_rest_sprite_buy_body", "購入しました"), "comfort_item"};
    if (!ShopDiaBuyLayer::init(goods, texts)) return false;
    kit::body(panel, goods.getDesc(), descAt);
    kit::body(itemPanel, LocalizedString("shop_rest_buy_layer_title", "購入する？"), questionInBox);
    kit::price(itemPanel, Currency::dia, goods.getPrice(), priceInBox, {.size = 34, .gap = 28});
    return true;
}

}  // namespace dov
