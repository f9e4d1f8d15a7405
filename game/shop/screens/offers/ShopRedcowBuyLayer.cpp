/*
 * Builds the popup that sells redcow for dia. The base init stores the texts for the confirmation
 * and the thanks, then the number owned, the question and the pack size are added.
 */
#include "game/shop/screens/offers/ShopRedcowBuyLayer.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/core/UserData.h"
#include "game/shop/ShopRedcow.h"

namespace dov {

bool ShopRedcowBuyLayer::init(const ShopRedcow& goods) {
    const Words texts{LocalizedString("shop_redcow_sprite_confirm_title", "レッドカウを買う"),
                      LocalizedString("shop_redcow_sprite_confirm_body", "でレッドカウを購入するワン？"),
                      LocalizedString("shop_redcow_sprite_buy_title", "購入"),
                      LocalizedString("shop_redcow_sprite_buy_body", "購入しました"), "redcow"};
    if (!ShopDiaBuyLayer::init(goods, texts)) return false;
    // The number owned comes from the player's data, the pack size from the goods, so packs can
    // differ in size.
    addPackOffer(format(LocalizedString("shop_redcow_buy_layer_own_num", "所持数: %d個"),
                        UserData::getInstance()->getRedcow()),
                 LocalizedString("shop_redcow_buy_layer_desc", "購入する？"),
                 format(LocalizedString("shop_redcow_buy_layer_num", "%d個"), goods.getNum()));
    return true;
}

}  // namespace dov
