/*
 * Builds the popup that sells a costume for dia. After the base init has stored the texts for the
 * confirmation, it shows the price, the question and the costume's bonus.
 */
#include "game/shop/screens/offers/ShopCostumeBuyLayer.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/core/CostumeManager.h"
#include "game/shop/ShopCostume.h"
#include "game/ui/PriceTag.h"

namespace dov {
namespace {

constexpr Vec2 priceAt{263, 372};
constexpr Vec2 questionAt{256, 334};
constexpr float roomForBonus = 380;

}  // namespace

bool ShopCostumeBuyLayer::init(const ShopCostume& goods) {
    const Words texts{LocalizedString("shop_costume_sprite_confirm_title", "購入"),
                      LocalizedString("shop_costume_sprite_confirm_body", "で購入するワン？"),
                      LocalizedString("shop_costume_sprite_buy_title", "購入"),
                      LocalizedString("shop_costume_sprite_buy_body", "購入しました"), "costume"};
    if (!ShopDiaBuyLayer::init(goods, texts)) return false;
    kit::price(panel, Currency::dia, goods.getPrice(), priceAt, {.gap = 23, .centered = true});
    kit::body(panel, LocalizedString("shop_costume_buy_layer_buy", "で購入する？"), questionAt);

    const CostumeBonus& bonus = goods.getCostume()->getCostumeBonus();
    // These two types are shown as a running total, so their description must have a placeholder
    // for one number. The others show their description unchanged.
    if (bonus.type == CostumeManager::shorterCooking || bonus.type == CostumeManager::moreVegetables) {
        // The total is read before the purchase: with 10 now and a costume worth 5, the popup
        // shows 10 and 15.
        const int now = CostumeManager::getInstance()->getCurrentBonusNum(bonus.type);
        addChange(format(goods.getDesc(), now), format(goods.getDesc(), now + bonus.num), roomForBonus);
    } else {
        addLine(goods.getDesc(), 25, 0);
    }
    return true;
}

}  // namespace dov
