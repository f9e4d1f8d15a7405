/*
 * Fills the popup for cookware with a price question and a before-and-after line for the cooking
 * time it saves.
 */
#include "game/shop/screens/offers/ShopCookingBuyLayer.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/restaurant/CookingItem.h"
#include "game/shop/ShopCooking.h"

namespace dov {

bool ShopCookingBuyLayer::init(const ShopCooking& goods) {
    if (!ShopBuyLayer::init(goods)) return false;
    // Only a negative level asks about a purchase; level 0 already counts as a level-up.
    addPriceQuestion(goods.getLevel() < 0
                         ? LocalizedString("shop_cooking_buy_layer_desc1", "で購入する？")
                         : LocalizedString("shop_cooking_buy_layer_desc2", "でレベルアップする？"));
    const CookingItem& item = *goods.getCooking();
    // The level can be negative here too, so getShorPer must accept it.
    addChange(format(LocalizedString("shop_cooking_buy_layer_before", "「%s」時間・%d%%短縮"),
                     item.getCookingName(), item.getShorPer(goods.getLevel())),
              format(LocalizedString("shop_cooking_buy_layer_after", "「%s」時間・%d%%短縮"),
                     item.getCookingName(), goods.getNextShorPer()));
    return true;
}

}  // namespace dov
