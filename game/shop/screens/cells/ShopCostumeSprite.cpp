/*
 * Builds the wide costume cell on the base cell's steps: the name step also adds the wearer and
 * the bonus box, and the sold out step adds the bought note. The base cell passes the callback set
 * in init to the buy popup, which explains once how to change costumes.
 */
#include "game/shop/screens/cells/ShopCostumeSprite.h"

#include "engine/base/Format.h"
#include "engine/io/Settings.h"
#include "game/app/LocalizedString.h"
#include "game/core/CostumeManager.h"
#include "game/shop/ShopCostume.h"
#include "game/ui/AlertView.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Vec2 nameAt{153, 245};
constexpr Vec2 wearerAt{152, 215};
constexpr kit::Skin boxSkin{"images/shop_popup_cell_l_bg.png", {0, 0, 20, 20}, {9, 9, 2, 2}};
constexpr Size boxSize{242, 100};
constexpr Vec2 boxAt{151, 126};
constexpr Vec2 labelInBox{123, 98};
constexpr Vec2 bonusInBox{123, 58};
constexpr Vec2 noteInBox{123, 20};
constexpr float roomInBox = 230;

constexpr int noBonus = 1;

// secondDish counts in tenths of the percentage shown: 50 gives "+5%", and so does 55, because the
// integer division drops the remainder. Other types not listed here show only their name.
std::string textOf(const CostumeBonus& bonus) {
    switch (bonus.type) {
        case CostumeManager::shorterCooking:
        case CostumeManager::moreVegetables:
            return bonus.name + format(" +%d%%", bonus.num);
        case CostumeManager::secondDish:
            return bonus.name + format(" +%d%%", bonus.num / 10);
        default:
            return bonus.name;
    }
}

}  // namespace

bool ShopCostumeSprite::init(const ShopCostume& goods) {
    // A static function captures nothing, so it can still run after the cell is gone.
    afterPurchaseCallback = showCostumeDescForFirst;
    return ShopSprite::init(goods, {.pictureAt = {371, 170},
                                    .priceAt = {212, 30},
                                    .stampAt = {422, 225},
                                    .size = {476, 286},
                                    .frame = "images/shop_popup_cell_l.png",
                                    .soldOutFrame = "images/shop_popup_cell_l_max.png"});
}

// Wearer and box are added here because the base cell runs this step in every state, so the bonus
// can also be read on a locked or bought costume.
void ShopCostumeSprite::makeName() {
    const Costume& costume = *goodsAs<ShopCostume>().getCostume();
    kit::text(this, content->getName(), nameAt, 24);
    kit::text(this,
              costume.getCostumeType() == CostumeManager::chef
                  ? LocalizedString("shop_costume_sprite_for_chef", "(シェフくん用)")
                  : LocalizedString("shop_costume_sprite_for_dog", "(てんちょー用)"),
              wearerAt, 18);

    Node* const box = kit::nineSlice(this, boxSkin, boxSize, boxAt);
    kit::picture(box, "images/shop_popup_label_addition.png", labelInBox);
    const CostumeBonus& bonus = costume.getCostumeBonus();
    kit::text(box, textOf(bonus), bonusInBox, {.size = 18, .lineHeight = 20, .maxWidth = roomInBox});
    // The note says that the effect lasts once the costume is bought, which would make no sense
    // without a bonus.
    if (bonus.type == noBonus) return;
    kit::text(box, LocalizedString("shop_costume_sprite_effect_desc", "(購入するだけでずっと有効)"),
              noteInBox, {.size = 16, .maxWidth = roomInBox});
}

void ShopCostumeSprite::makeSoldOut() { addBought(LocalizedString("shop_costume_sprite_own", "購入済み")); }

void ShopCostumeSprite::showCostumeDescForFirst() {
    // True means that the explanation is still to come, despite the key's wording, so a player
    // without a stored value gets to see it.
    constexpr const char* isToCome = "DefaultDidShowCostumeDesc";
    if (!settings().getBool(isToCome, true)) return;
    settings().set(isToCome, false);
    settings().flush();
    AlertView::showMessageBox(LocalizedString("shop_costume_sprite_first_desc_title", "きせかえ"),
                              LocalizedString("shop_costume_sprite_first_desc_body",
                                              "購入した衣装は\n「メニュー」から着替えることが\nできるよ"));
}

}  // namespace dov
