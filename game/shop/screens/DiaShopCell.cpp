#include "game/shop/screens/DiaShopCell.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/services/AdManager.h"
#include "game/shop/Events.h"
#include "game/shop/InAppPurchaseManager.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr kit::Skin cellSkin{"images/menu_diamond_cell.png", {0, 0, 24, 58}, {11, 11, 2, 2}};
constexpr Size cellSize{504, 108};
constexpr Vec2 iconAt{59, 53};
constexpr Vec2 captionAt{157, 72};
constexpr Vec2 countAt{205, 74};
constexpr Vec2 noBonusAt{157, 24};
constexpr Color noBonusColor{180, 135, 68};
constexpr Vec2 badgeAt{290, 23};
constexpr Vec2 bonusOnBadge{68, 12};
constexpr Vec2 ribbonAt{61, 107};
constexpr int popularPack = 5;
constexpr int reasonablePack = 7;

constexpr Vec2 buttonAt{432, 53};
constexpr Vec2 videoOnButton{58, 23};
constexpr kit::ButtonLook buyLook{{"images/menu_diamond_btn_purchase_bg.png", {0, 0, 24, 72}, {11, 14, 2, 2}},
                                  {114, 78},
                                  {.size = 20, .width = 3, .offset = {0, 15}}};
constexpr Vec2 priceOnButton{57, 24};
constexpr kit::TextLook priceLook{.size = 22, .color = {52, 82, 17}, .maxWidth = 102};

}  // namespace

bool DiaShopCell::init(int index) {
    if (!NineSlice::init(cellSkin.file, cellSkin.cut, cellSkin.center, cellSize)) return false;
    if (index == videoIndex) {
        makeVideo();
    } else {
        makePack(index);
    }
    return true;
}

void DiaShopCell::makeVideo() {
    addContents(1, AdManager::getInstance()->getDiashopRewardAdDiaNum());
    addNoBonus();
    Node* const button = kit::button(this, kit::plain("images/menu_diamond_btn_movie.png").repeating(), "",
                                     buttonAt, [] { events::diaShopRewardVideoStart.send(); });
    kit::caption(button, LocalizedString("dia_shop_cell_video", "動画をみる"), videoOnButton,
                 {19, kit::blueOutline});
}

void DiaShopCell::makePack(int index) {
    const InAppPurchaseManager& store = *InAppPurchaseManager::getInstance();
    const InAppPurchaseManager::IAPItemData& product = store.getAllItemData().at(index - 1);
    addContents(index, product.item_num);
    if (index == 1) {
        addNoBonus();
    } else {
        kit::text(kit::picture(this, "images/menu_diamond_cell_benefit.png", badgeAt),
                  format(LocalizedString("dia_shop_cell_discount", "%d個お得!!"), store.getBonusNum(product)),
                  bonusOnBadge, 20, colors::white);
    }
    if (index == popularPack) kit::picture(this, "images/menu_diamond_label_popular.png", ribbonAt);
    if (index == reasonablePack) kit::picture(this, "images/menu_diamond_label_reasonable.png", ribbonAt);

    Node* const button = kit::button(this, buyLook.repeating(), LocalizedString("dia_shop_cell_buy", "購入"),
                                     buttonAt, [index] { events::inAppPurchaseStart.send({index}); });
    const std::string ownPrice = format(LocalizedString("dia_shop_cell_price", "%f円"), product.price);
    kit::text(button, product.priceText.empty() ? ownPrice : product.priceText, priceOnButton, priceLook);
}

void DiaShopCell::addContents(int icon, int dia) {
    kit::picture(this, format("images/menu_diamond_icon_%d.png", icon), iconAt);
    kit::text(this, LocalizedString("dia_shop_cell_dia", "ダイヤ:"), captionAt, 22);
    kit::text(this, format(LocalizedString("dia_shop_cell_dia_num", "%d個"), dia), countAt,
              {.size = 34, .anchor = kit::leftMiddle});
}

void DiaShopCell::addNoBonus() {
    kit::text(this, LocalizedString("dia_shop_cell_no_reward", "特典なし"), noBonusAt, 20, noBonusColor);
}

}  // namespace dov
