/*
 * Builds a panel for one DogPower with its picture, price, level and the texts before and after
 * the level-up, then lets the player pay. The number of tickets held decides which buy button
 * appears: one pays directly, the other goes through a confirmation for dia. Both ways end in
 * showDidLevelupPopup(), which closes the popup and announces the purchase once its message has
 * been answered. The texts are set once in init() and not refreshed, so a new level needs a new
 * popup.
 */
#include "game/dog/screens/DogPowerupBuyPopup.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/DogPower.h"
#include "game/core/UserData.h"
#include "game/dog/Events.h"
#include "game/shop/screens/DiaUseConfirmPopup.h"
#include "game/ui/AlertView.h"
#include "game/ui/PriceTag.h"
#include "game/ui/Routes.h"

namespace dov {
namespace {

constexpr Size offerSize{512, 682};
constexpr Vec2 offerMiddle = offerSize.center();
constexpr kit::Skin offerSkin{"images/shop_popup_detail_bg.png", {0, 0, 91, 91}, {44, 44, 2, 2}};
constexpr Vec2 floorPlace = offerMiddle + Vec2{0, 120};
// As far below the middle as the floor picture is above it: y is 221 here and 461 there. The box
// of height 144 then reaches from 149 to 293 and stays clear of the buttons at 80.
constexpr Vec2 valuesPlace = offerMiddle - Vec2{0, 120};
constexpr Vec2 cancelPlace{offerMiddle.x - 107, 80};
constexpr Vec2 buyPlace{offerMiddle.x + 107, 80};
constexpr int mostPipsOnOffer = 5;

constexpr char greenSkin[] = "images/shop_popup_detail_btn_bg_green.png";
constexpr kit::ButtonLook cancelLook = kit::green(204, 30).withFile(greenSkin).closing();
constexpr kit::ButtonLook byTicketLook =
    kit::blue(204, 30).withFile("images/shop_popup_detail_btn_bg_blue.png").repeating();
constexpr kit::ButtonLook byDiaLook = kit::green(204, 22).withFile(greenSkin).repeating().withIcon(
    "images/common_alert_btn_icon_diamond.png", {44, 46}, {28, 1}, 30);

}  // namespace

bool DogPowerupBuyPopup::init(DogPower& offered) {
    if (!PopupBaseLayer::init()) return false;
    // Only the address is kept, and the buttons use it later, so the power must outlive the popup.
    power = &offered;
    NineSlice* const panel = kit::panel(contentLayer, offerSize, offerSkin);
    kit::text(panel, power->getName(), {offerMiddle.x, offerSize.height - 40},
              {.size = 35, .anchor = {0.5f, 1}});
    Sprite* const floor = kit::picture(panel, "images/shop_popup_detail_bg_floor.png", floorPlace);
    kit::picture(floor, format("images/illust_dog_l_%d.png", power->getId()), floor->size().center(), 0.8f)
        ->setAnchor({0.5f, 0.3f});

    // Hangs below the floor picture's lower edge, so the price and the line under it move with the
    // picture's size.
    const Vec2 pricePlace{offerMiddle.x, floor->bounds().y - 5};
    kit::price(panel, Currency::ticket, power->getNextPrice(), pricePlace, {.gap = 25, .centered = true});
    kit::text(panel, LocalizedString("dog_powerup_buy_popup_desc", "でレベルアップする？"),
              pricePlace - Vec2{0, 45}, 25);

    kit::nineSlice(panel, kit::skins::box("images/shop_popup_detail_bg_items.png"), {406, 144}, valuesPlace);
    kit::text(panel, power->getBeforeText(), valuesPlace + Vec2{0, 40}, {.size = 25, .maxWidth = 400});
    kit::text(panel, "↓", valuesPlace, 25);
    kit::text(panel, power->getAfterText(), valuesPlace - Vec2{0, 40},
              {.size = 25, .color = kit::red, .maxWidth = 400});

    addLevel(panel);
    addButtons(panel);
    return true;
}

/// Shows the power's level on the panel's upper edge: a mark for each level or, if that would be too many,
/// one mark with the number.
void DogPowerupBuyPopup::addLevel(Node* panel) {
    constexpr char pipPicture[] = "images/shop_popup_icon_level.png";
    const int level = power->getLevel();
    // Without a level there is not even the label, unlike in DogPowerupCell, which shows an empty
    // mark.
    if (level == 0) return;
    const Vec2 top{offerMiddle.x, offerSize.height};
    Sprite* const label = kit::picture(panel, "images/shop_popup_detail_label_level.png", top);
    // Level 5 still gets five marks; level 6 gets one mark with a 6 beside it.
    if (level > mostPipsOnOffer) {
        kit::picture(panel, pipPicture, top + Vec2{25, 0});
        kit::bitmapText(panel, std::to_string(level), top + Vec2{48, -3}, "fonts/shopLevelNumber.fnt");
        return;
    }
    // Each mark is attached to the right edge of its predecessor, and the first one to the label.
    const Sprite* previous = label;
    for (int i = 0; i < level; ++i) {
        Sprite* const pip = kit::picture(panel, pipPicture, {});
        const float width = pip->size().width;
        // Needs a mark's width, so it waits for the first one, but has to come before the label's
        // bounds are read below. It makes room for the row: at level 3 with marks 20 wide, the
        // label moves 20 to the left, from 256 to 236. If the label is 60 wide, its edge is at
        // 266, and the marks stand at 276, 296 and 316.
        if (i == 0) label->setPosition(top - Vec2{width * (level - 1) / 2, 0});
        pip->setPosition(previous->bounds().right() + width / 2, top.y);
        previous = pip;
    }
}

void DogPowerupBuyPopup::addButtons(Node* panel) {
    kit::button(panel, cancelLook, LocalizedString("dog_poowerup_buy_popup_cancel", "キャンセル"),
                cancelPlace, [this] { closeAlert(); });
    // Decided once, when the popup is built. At a price of 30, a player with 30 tickets pays with
    // them, and one with 29 is offered dia.
    if (UserData::getInstance()->getTicket() < power->getNextPrice()) {
        kit::button(panel, byDiaLook, LocalizedString("dog_poowerup_buy_popup_buy_by_dia", "ダイヤを\n使う"),
                    buyPlace, [this] { showLevelupByDiaPopup(); });
    } else {
        kit::button(panel, byTicketLook, LocalizedString("dog_poowerup_buy_popup_buy", "購入"), buyPlace,
                    [this] { levelupByTicket(); });
    }
}

void DogPowerupBuyPopup::levelupByTicket() {
    // If the level-up fails, the popup stays open and no message appears.
    if (power->levelupByTicket()) showDidLevelupPopup();
}

void DogPowerupBuyPopup::showLevelupByDiaPopup() {
    // The last text warns that the tickets held are used up too, which matches
    // levelupByAllTickets() below. Change both together.
    const DiaUseConfirmPopup::Question question{
        power->getNextPriceByDia(),
        LocalizedString("dog_powerup_buy_popup_confirm_title", "レベルアップ"),
        LocalizedString("dog_powerup_buy_popup_confirm_body", "でレベルアップしますか？"),
        "dog_powerup",
        power->getGAActionName(),
        LocalizedString("dog_powerup_buy_popup_confirm_caution", "※ 持っている分のチケットも消費されます")};
    const auto answered = [this](bool isPaid) {
        // After a refusal or a failure the offer stays open.
        if (isPaid) showDidLevelupPopup();
    };
    // The level-up is handed over as a function, and the result comes back through `answered`.
    // Both hold a plain `this`, which relies on the dialog being shown on this popup's own layer.
    // The message boxes below get no such layer and use whileAlive() instead.
    DiaUseConfirmPopup::create(
        question, [this] { return power->levelupByAllTickets(); }, answered)
        ->showOn(contentLayer);
}

void DogPowerupBuyPopup::showDidLevelupPopup() {
    SoundManager::playSECacher(false);
    AlertView::showMessageBox(
        LocalizedString("dog_powerup_buy_popup_did_levelup_title", "レベルアップ"),
        LocalizedString("dog_powerup_buy_popup_did_levelup_body", "レベルアップしました！"),
        whileAlive(this, [this](int) {
            closeAlert();
            // Sent when the message is answered, not at the moment of payment, so listeners hear
            // of the new level with that delay.
            events::dogPowerupBuy.send();
        }));
}

void DogPowerupBuyPopup::showDiaShowtagePopup() {
    // Each translation of the body needs two %d in this order: first the dia price, then the dia
    // the player has.
    const AlertView::Texts texts{LocalizedString("dog_powerup_buy_popup_shortage_title", "ダイヤ不足"),
                                 format(LocalizedString("dog_powerup_buy_popup_shortage_body",
                                                        "ダイヤ%d個が必要です\n購入しますか？\n所持数:%d個"),
                                        power->getNextPriceByDia(), UserData::getInstance()->getDiamond()),
                                 LocalizedString("dog_powerup_buy_popup_shortage_cancel", "キャンセル"),
                                 LocalizedString("dog_powerup_buy_popup_shortage_ok", "ショップへ")};
    AlertView::showAlert(1, texts, whileAlive(this, [this](int index) {
                             // The other answer changes nothing, and the offer stays open.
                             if (index == AlertView::second) routes::showDiaShop(*contentLayer);
                         }));
}

}  // namespace dov
