/*
 * Builds the last question before a dia trade: what the player owns, how much dia is offered and
 * what it costs. The type of payment chosen at creation decides the amounts, the icon and the
 * wording. The trade itself is made by confirm(), which passes the same type to the manager.
 */
#include "game/event/screens/traders/dia/DiaExchangeConfirmPopup.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/event/screens/traders/TradeKit.h"

namespace dov {
namespace {

using Trader = DiaExchangeManager;

constexpr kit::Skin panelSkin{"images/shop_popup_detail_bg.png", {0, 0, 91, 91}, {44, 44, 2, 2}};
constexpr Size panelSize{512, 682};
constexpr Vec2 titleAt{255, 616};
constexpr Vec2 floorAt{256, 446};
constexpr Vec2 diaAt{255, 496};
constexpr Vec2 holdingsAt{255, 367};
constexpr Size boxSize{406, 144};
constexpr Vec2 boxAt{255, 245};
constexpr Vec2 questionInBox{210, 101};
constexpr Vec2 priceInBox{203, 47};
constexpr float gapBeforeIcon = 18;
constexpr float gapBeforePrice = 7;
constexpr Vec2 cancelAt{147, 83};
constexpr Vec2 exchangeAt{365, 83};

}  // namespace

bool DiaExchangeConfirmPopup::init(Trader::Type paidWith, Answer answered) {
    if (!YesNoPopup::init(panelSize, std::move(answered), panelSkin)) return false;
    // Set before any text is built, because amountText and addQuestion read it. Otherwise they
    // would use the default type.
    type = paidWith;
    kit::title(panel, LocalizedString("dia_exchange_confirm_popup_title", "ダイヤ"), titleAt, 30);
    kit::picture(panel, tradeKit::floorFile, floorAt);
    kit::picture(panel, "images/common_alert_withimage_diamond.png", diaAt);
    kit::body(panel,
              LocalizedString("dia_exchange_confirm_popup_own_num", "所持数: ") +
                  amountText(Trader::getOwnNum(type)),
              holdingsAt, 28);
    addQuestion();
    addNo(LocalizedString("common_cancel", "キャンセル"), cancelAt, kit::green(204, 28));
    addYes(LocalizedString("dia_exchange_confirm_popup_ok", "交換する"), exchangeAt, kit::blue(204, 28));
    return true;
}

void DiaExchangeConfirmPopup::addQuestion() {
    Node* const box = kit::nineSlice(panel, tradeKit::boxSkin, boxSize, boxAt);
    kit::body(box, LocalizedString("dia_exchange_confirm_popup_confirm", "交換する？"), questionInBox);
    const std::string dia =
        format(LocalizedString("dia_exchange_confirm_popup_need_num", "%d個"), Trader::diaPerTrade);
    // The pieces are created without a position, since centerRow sets their anchors and positions.
    // If they are 60, 40 and 80 wide, the row takes 60 + 18 + 40 + 7 + 80 = 205, so it starts at
    // 203 - 102.5 = 100.5, with the icon at 178.5 and the price at 225.5.
    tradeKit::centerRow(priceInBox, {{kit::text(box, dia, {}, 30), gapBeforeIcon},
                                     {kit::picture(box, tradeKit::iconOf(type), {}), gapBeforePrice},
                                     {kit::text(box, amountText(Trader::getPrice(type)), {}, 34)}});
}

// Tickets and coins take different Japanese counters, so 3 becomes "3枚" or "3個". Any translation
// must keep the one %d for the amount.
std::string DiaExchangeConfirmPopup::amountText(int amount) const {
    return format(type == Trader::ticket ? LocalizedString("dia_exchange_confirm_popup_num_ticket", "%d枚")
                                         : LocalizedString("dia_exchange_confirm_popup_num_coin", "%d個"),
                  amount);
}

}  // namespace dov
