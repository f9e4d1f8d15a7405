/*
 * Lets the player pick coins or tickets as payment for dia and leads through the trade. A tap on
 * an offer checks the holdings, then opens either a shortage message or the confirmation. After a
 * trade the gained dia is shown, and the callback of that popup closes this one and reports the
 * end by event.
 */
#include "game/event/screens/traders/dia/DiaExchangeSelectPopup.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/event/Events.h"
#include "game/event/screens/traders/TradeKit.h"
#include "game/event/screens/traders/dia/DiaExchangeConfirmPopup.h"
#include "game/shop/screens/DiaGetPopup.h"
#include "game/ui/AlertView.h"

namespace dov {
namespace {

using Trader = DiaExchangeManager;

constexpr float coinHeadingY = 711;
constexpr Vec2 coinOfferAt{296, 536};
constexpr float ticketHeadingY = 359;
constexpr Vec2 ticketOfferAt{296, 187};
constexpr Vec2 diaOnOffer{153, 156};
constexpr Vec2 priceOnOffer{153, 30};
constexpr float gapBeforePrice = 10;

}  // namespace

bool DiaExchangeSelectPopup::init() {
    if (!PopupBaseLayer::init()) return false;
    Node* const panel = kit::panel(contentLayer, tradeKit::panelSize, tradeKit::choiceSkin);
    tradeKit::title(panel, LocalizedString("dia_exchange_select_popup_title", "ダイヤ交換"));
    tradeKit::section(panel, LocalizedString("dia_exchange_select_popup_header_coin", "コインと交換"),
                      coinHeadingY);
    addOffer(panel, Trader::coin, coinOfferAt);
    tradeKit::section(panel, LocalizedString("dia_exchange_select_popup_header_ticket", "チケットと交換"),
                      ticketHeadingY);
    addOffer(panel, Trader::ticket, ticketOfferAt);
    kit::closeButton(panel, [this] { closeAlert(); });
    return true;
}

// The texts and the icon are children of the button, so their positions count from the button and
// not from the panel.
void DiaExchangeSelectPopup::addOffer(Node* panel, Trader::Type type, Vec2 at) {
    // The type is captured by value, because the tap comes long after this method has returned.
    Node* const offer = kit::button(panel, kit::plain("images/bater_setting_diamond_bg.png").repeating(), "",
                                    at, [this, type] { showConfirmPopup(type); });
    const std::string dia = LocalizedString("dia_exchange_select_popup_coin_exchange_num", "ダイヤ %d個");
    kit::text(offer, format(dia, Trader::diaPerTrade), diaOnOffer, 24);
    // With an icon 40 wide and a price 60 wide, the row takes 40 + 10 + 60 = 110. It starts at 153
    // - 55 = 98 and the price at 148.
    tradeKit::centerRow(priceOnOffer, {{kit::picture(offer, tradeKit::iconOf(type), {}), gapBeforePrice},
                                       {kit::text(offer, std::to_string(Trader::getPrice(type)), {}, 24)}});
}

void DiaExchangeSelectPopup::showConfirmPopup(Trader::Type type) {
    // Checked at the tap and not when the offers are built, so both buttons can be pressed and a
    // shortage is explained.
    if (!Trader::getInstance()->canExchange(type)) return showShortage(type);
    // After false nothing happens, so the player is back at the two offers and can pick the other
    // one.
    const auto answered = [this](bool isTraded) {
        if (isTraded) showDia();
    };
    DiaExchangeConfirmPopup::create(type, answered)->showOn(contentLayer);
}

void DiaExchangeSelectPopup::showShortage(Trader::Type type) {
    AlertView::showMessageBox(
        LocalizedString("dia_exchange_select_popup_shortage_title", "ダイヤ交換"),
        type == Trader::ticket
            ? LocalizedString("dia_exchange_select_popup_shortage_ticket", "チケットが足りないよ")
            : LocalizedString("dia_exchange_select_popup_shortage_coin", "コインが足りないよ"),
        {}, contentLayer);
}

void DiaExchangeSelectPopup::showDia() {
    SoundManager::playSECacher(false);
    const std::string body = LocalizedString("dia_exchange_finish_popup_body", "ダイヤ %d個ゲット！");
    // Uses the same diaPerTrade as the offer and the confirmation, so all three show the same
    // amount.
    DiaGetPopup::create(LocalizedString("dia_exchange_finish_popup_title", "ダイヤ交換"),
                        format(body, Trader::diaPerTrade))
        ->showOn(contentLayer, [this] {
            // Done in the callback and not right after the trade, so that this popup stays beneath
            // DiaGetPopup until then. The event makes DiaExchangePopup answer true, which ends the
            // visit.
            closeAlert();
            events::diaExchangeDidFinish.send();
        });
}

}  // namespace dov
