/*
 * Builds the popup for buying one item and carries out the purchase. init lays out the title,
 * picture, stars, empty box and buttons; the add functions then fill panel and box, so they may
 * run only after it. The buy button leads to buy, which closes the popup, makes the purchase and,
 * if that succeeds, shows a message whose dismissal runs the callback.
 */
#include "game/shop/screens/offers/ShopBuyLayer.h"

#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/shop/ShopLevelContent.h"
#include "game/shop/screens/LevelStars.h"
#include "game/ui/AlertView.h"
#include "game/ui/PriceTag.h"

namespace dov {
namespace {

constexpr kit::Skin panelSkin{"images/shop_popup_detail_bg.png", {0, 0, 91, 91}, {44, 44, 2, 2}};
constexpr Size panelSize{512, 682};
constexpr Vec2 titleTop{256, 642};
constexpr float roomForTitle = 460;
constexpr Vec2 floorAt{256, 461};
constexpr Vec2 foodDrop{0, -20};
constexpr float pictureScale = 0.8f;
constexpr Size boxSize{406, 144};
constexpr Vec2 boxAt{256, 221};
constexpr Vec2 cancelAt{149, 80};
constexpr Vec2 buyAt{363, 80};

constexpr Vec2 questionBelowPrice{0, -45};
constexpr Vec2 ownAt{255, 367};
constexpr Vec2 numInBox{138, 47};
constexpr Vec2 priceInBox{197, 47};
constexpr Vec2 changeStep{0, 40};
constexpr Color afterColor{239, 119, 22};

Currency currencyOf(const ShopContent& goods) { return goods.isPaidInDia() ? Currency::dia : Currency::coin; }

}  // namespace

bool ShopBuyLayer::init(const ShopContent& goods) {
    if (!PopupBaseLayer::init()) return false;
    content = &goods;
    panel = kit::panel(contentLayer, panelSize, panelSkin);

    // Food has its title, floor and picture 20 lower. addPriceQuestion follows, because it
    // measures from the floor.
    const Vec2 drop = goods.getShopType() == ShopTypeFood ? foodDrop : Vec2{};
    kit::text(panel, goods.getName(), titleTop + drop,
              {.size = 35, .anchor = {0.5f, 1}, .maxWidth = roomForTitle});
    floorSprite = kit::picture(panel, "images/shop_popup_detail_bg_floor.png", floorAt + drop);
    Node* const picture = kit::pictureInMiddle(floorSprite, goods.getIllustNameForDetail());
    // Puts 30% of the picture's height below the middle of the floor and 70% above, so that the
    // item seems to stand on it.
    picture->setAnchor({0.5f, 0.3f});
    // The picture files of goods with levels are 250 points wide, most others 300.
    const bool hasLevels = dynamic_cast<const ShopLevelContent*>(&goods) != nullptr;
    // Brings both widths to the same size on screen: 250 * 0.8 = 200, and 300 * 0.8 * 250 / 300 =
    // 200.
    picture->setScale(hasLevels ? pictureScale : pictureScale * 250 / 300);
    addLevelStars(*panel, goods.getLevel(), {panelSize.width / 2, panelSize.height}, -25);
    itemPanel =
        kit::nineSlice(panel, kit::skins::box("images/shop_popup_detail_bg_items.png"), boxSize, boxAt);

    kit::button(panel, kit::green(204, 30).withFile("images/shop_popup_detail_btn_bg_green.png").closing(),
                LocalizedString("shop_buy_layer_cancel", "キャンセル"), cancelAt, [this] { closeAlert(); });
    kit::button(panel, kit::blue(204, 30).withFile("images/shop_popup_detail_btn_bg_blue.png").repeating(),
                LocalizedString("shop_buy_layer_buy", "購入する"), buyAt, [this] { buy(); });
    return true;
}

void ShopBuyLayer::buy() {
    closeAlert();
    // A failed purchase ends here with the popup already closing: no message appears and the
    // callback doesn't run.
    if (!content->purchase()) return;
    thank(LocalizedString("shop_sprite_buy_title", "購入"),
          LocalizedString("shop_sprite_buy_body", "購入しました"));
}

void ShopBuyLayer::thank(const std::string& title, const std::string& body) const {
    SoundManager::playSECacher(false);
    // Captures a copy of the callback instead of this, because the popup may be gone when the
    // player closes the message.
    AlertView::showMessageBox(title, body, [next = afterPurchase](int) {
        if (next) next();
    });
}

void ShopBuyLayer::addPriceQuestion(const std::string& question) {
    // The price goes 5 below the floor picture's lower edge. With a floor 100 high at y 461, that
    // is 461 - 55 = 406, and the question is at 361.
    const Vec2 priceAt = floorSprite->position() - Vec2{0, floorSprite->size().height / 2 + 5};
    kit::price(panel, currencyOf(*content), content->getPrice(), priceAt, {.gap = 25, .centered = true});
    kit::text(panel, question, priceAt + questionBelowPrice, 25);
}

void ShopBuyLayer::addPackOffer(const std::string& own, const std::string& question, const std::string& num) {
    kit::text(panel, own, ownAt, 28);
    // Lifted by 25, the question is at y 97 in the box, above the number and price at 47.
    addLine(question, 27, 25);
    kit::text(itemPanel, num, numInBox, 30);
    kit::price(itemPanel, currencyOf(*content), content->getPrice(), priceInBox, {.gap = 26});
}

void ShopBuyLayer::addChange(const std::string& before, const std::string& after, float maxWidth) {
    // The box's middle is at y 72, so the old state is at 112, the arrow at 72 and the new state
    // at 32.
    kit::text(itemPanel, before, boxSize.center() + changeStep, {.size = 25, .maxWidth = maxWidth});
    addLine("↓", 25, 0);
    kit::text(itemPanel, after, boxSize.center() - changeStep,
              {.size = 25, .color = afterColor, .maxWidth = maxWidth});
}

void ShopBuyLayer::addLine(const std::string& words, float size, float lift) {
    // Leaves 8 free on each side of the box: 406 - 16 = 390.
    kit::text(itemPanel, words, boxSize.center() + Vec2{0, lift},
              {.size = size, .maxWidth = boxSize.width - 16});
}

}  // namespace dov
