/*
 * Maps each shelf to its icon, its texts and the classes that show and sell its goods, so that the
 * popups need no switch over ShopType. The table `families` holds one entry for each shelf, and
 * familyOf finds it by the distance from ShopTypeFood. Cells and offers are made through function
 * pointers in the entry, which take the general ShopContent and cast it to the shelf's own class.
 * A new shelf needs an entry at the position that its ShopType has.
 */
#include "game/shop/screens/ShopFamilies.h"

#include "game/app/LocalizedString.h"
#include "game/shop/ShopCoin.h"
#include "game/shop/ShopCooking.h"
#include "game/shop/ShopCostume.h"
#include "game/shop/ShopFood.h"
#include "game/shop/ShopHunt.h"
#include "game/shop/ShopRecipe.h"
#include "game/shop/ShopRedcow.h"
#include "game/shop/ShopRest.h"
#include "game/shop/ShopTrap.h"
#include "game/shop/screens/cells/ShopCoinSprite.h"
#include "game/shop/screens/cells/ShopCookingSprite.h"
#include "game/shop/screens/cells/ShopCostumeSprite.h"
#include "game/shop/screens/cells/ShopHuntSprite.h"
#include "game/shop/screens/cells/ShopRecipeSprite.h"
#include "game/shop/screens/cells/ShopRedcowSprite.h"
#include "game/shop/screens/cells/ShopRestSprite.h"
#include "game/shop/screens/cells/ShopTrapSprite.h"
#include "game/shop/screens/cells/ShopVegetableSprite.h"
#include "game/shop/screens/offers/ShopCoinBuyLayer.h"
#include "game/shop/screens/offers/ShopCookingBuyLayer.h"
#include "game/shop/screens/offers/ShopCostumeBuyLayer.h"
#include "game/shop/screens/offers/ShopFoodBuyLayer.h"
#include "game/shop/screens/offers/ShopHuntBuyLayer.h"
#include "game/shop/screens/offers/ShopRecipeBuyLayer.h"
#include "game/shop/screens/offers/ShopRedcowBuyLayer.h"
#include "game/shop/screens/offers/ShopRestBuyLayer.h"
#include "game/shop/screens/offers/ShopTrapBuyLayer.h"

namespace dov {
namespace {

// Plain function pointers, so that an entry can be a compile-time constant. The lambdas in
// screensOf capture nothing and therefore convert to them.
struct Screens {
    ref<ShopSprite> (*cell)(const ShopContent&);
    ref<ShopBuyLayer> (*offer)(const ShopContent&);
};

/// A shelf has goods of only one class, so the casts are safe.
template <class Goods, class Cell, class Offer>
constexpr Screens screensOf{[](const ShopContent& goods) -> ref<ShopSprite> {
                                // static_cast checks nothing at run time. An entry that names the
                                // wrong Goods class can still compile, and the cell would then
                                // read the object as something it isn't.
                                return Cell::create(static_cast<const Goods&>(goods));
                            },
                            [](const ShopContent& goods) -> ref<ShopBuyLayer> {
                                // Must use the same Goods class as the cell; taking it from one
                                // template parameter keeps the two in step.
                                return Offer::create(static_cast<const Goods&>(goods));
                            }};

// Holds the key and the fallback instead of a finished text, because the table is constexpr while
// the localized text has to be looked up at run time. Each call of localized() looks it up again.
struct Text {
    const char* key;
    const char* fallback;
    std::string localized() const { return LocalizedString(key, fallback); }
};

// The entries of the table are filled by position, and the four texts have the same type. Two
// texts in the wrong order would compile and appear in each other's place.
struct Family {
    Screens screens;
    const char* icon;
    Text title, desc, pageTitle, pageDesc;
};

// One entry for each shelf, in the order of ShopType.
// clang-format off
constexpr Family families[] = {
    {screensOf<ShopFood, ShopVegetableSprite, ShopFoodBuyLayer>, "images/shop_icon_foodstuff.png",
     {"shop_scene_vege_title", "食材ショップ"}, {"shop_scene_vege_desc", "割高な食材が直接買えるよ"},
     {"shop_detail_layer_vege", "食材"}, {"shop_detail_layer_desc_vege", "〜 割高な食材が直接買えるよ 〜"}},
    {screensOf<ShopHunt, ShopHuntSprite, ShopHuntBuyLayer>, "images/shop_icon_hunt.png",
     {"shop_scene_hunt_title", "ハントアイテム"}, {"shop_scene_hunt_desc", "獲得できる種類と量を増やせるよ"},
     {"shop_detail_layer_hunt", "ハントアイテム"}, {"shop_detail_layer_desc_hunt", "〜 獲得できる種類と量を増やせるよ 〜"}},
    {screensOf<ShopTrap, ShopTrapSprite, ShopTrapBuyLayer>, "images/shop_icon_trap.png",
     {"shop_scene_trap_title", "わなアイテム"}, {"shop_scene_trap_desc", "獲得できる肉の種類と量が増えるよ"},
     {"shop_detail_layer_trap", "罠アイテム"}, {"shop_detail_layer_desc_trap", "〜 獲得できる種類と量を増やせるよ 〜"}},
    {screensOf<ShopCooking, ShopCookingSprite, ShopCookingBuyLayer>, "images/shop_icon_cooking.png",
     {"shop_scene_cooking_title", "調理器具"}, {"shop_scene_cooking_desc", "調理時間を短縮できるわん"},
     {"shop_detail_layer_cooking", "調理器具"}, {"shop_detail_layer_desc_cooking", "〜 調理時間が短縮されるよ 〜"}},
    {screensOf<ShopRecipe, ShopRecipeSprite, ShopRecipeBuyLayer>, "images/shop_icon_recipe.png",
     {"shop_scene_recipe_title", "レシピ"}, {"shop_scene_recipe_desc", "作れる料理が増えるよ"},
     {"shop_detail_layer_recipe", "レシピ"}, {"shop_detail_layer_desc_recipe", "〜 作れる料理が増えるよ 〜"}},
    {screensOf<ShopRedcow, ShopRedcowSprite, ShopRedcowBuyLayer>, "images/shop_icon_redcow.png",
     {"shop_scene_redcow_title", "レッドカウ"}, {"shop_scene_redcow_desc", "1本でハントポイントを1回復できるよ"},
     {"shop_detail_layer_redcow", "レッドカウ"}, {"shop_detail_layer_desc_redcow", "〜 ハントポイントを回復できるよ 〜"}},
    {screensOf<ShopCoin, ShopCoinSprite, ShopCoinBuyLayer>, "images/shop_icon_coin.png",
     {"shop_scene_coin_title", "コイン"}, {"shop_scene_coin_desc", "ダイヤをコインと交換できるよ"},
     {"shop_detail_layer_coin", "コイン"}, {"shop_detail_layer_desc_coin", "〜 ダイヤをコインと交換できるよ 〜"}},
    {screensOf<ShopRest, ShopRestSprite, ShopRestBuyLayer>, "images/shop_icon_sleep.png",
     {"shop_scene_rest_title", "癒やしアイテム"}, {"shop_scene_rest_desc", "ハントポイントの回復時間を短縮できるよ"},
     {"shop_detail_layer_rest", "癒やしアイテム"}, {"shop_detail_layer_desc_rest", "〜 ハントポイントの回復時間を短縮できるよ 〜"}},
    {screensOf<ShopCostume, ShopCostumeSprite, ShopCostumeBuyLayer>, "images/shop_icon_costume.png",
     {"shop_scene_costume_title", "きせかえ"}, {"shop_scene_costume_desc", "おまけつきの衣装が購入できるよ"},
     {"shop_detail_layer_costume", "きせかえ"}, {"shop_detail_layer_desc_costume", "〜 おまけつきの衣装が購入できるわん！ 〜"}},
};
// clang-format on

const Family& familyOf(ShopType type) { return families[type - ShopTypeFood]; }

}  // namespace

ShelfWords getShelfWords(ShopType type) {
    // familyOf indexes the table without a check, so other values, such as ShopTypeNone, have to
    // be stopped here. Food, the first shelf, has index 0, and costumes, the ninth, have index 8.
    if (type < ShopTypeFood || type > ShopTypeCostume) return {};
    const Family& family = familyOf(type);
    // The order must match the fields of ShelfWords: all five are strings, so the compiler
    // wouldn't notice a swap.
    return {family.icon, family.title.localized(), family.desc.localized(), family.pageTitle.localized(),
            family.pageDesc.localized()};
}

// Takes the shelf from the goods themselves. Unlike getShelfWords it has no range check, so the
// goods must belong to one of the shelves in the table.
ref<ShopSprite> getShopSprite(const ShopContent& goods) {
    return familyOf(goods.getShopType()).screens.cell(goods);
}

// The same precondition on the shelf holds as for getShopSprite. The callback is attached before
// the offer is handed out, so the caller has only to show it.
ref<ShopBuyLayer> getShopBuyLayer(const ShopContent& goods, std::function<void()> bought) {
    ref<ShopBuyLayer> offer = familyOf(goods.getShopType()).screens.offer(goods);
    offer->setBuyCallback(std::move(bought));
    return offer;
}

}  // namespace dov
