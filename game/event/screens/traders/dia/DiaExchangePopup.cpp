/*
 * Presents the dia trader's offer through TraderPopup. The popup opened by choose() reports no
 * answer directly; a finished trade comes back as an event, which closes the loop by answering
 * true.
 */
#include "game/event/screens/traders/dia/DiaExchangePopup.h"

#include "game/app/LocalizedString.h"
#include "game/event/DiaExchangeManager.h"
#include "game/event/Events.h"
#include "game/event/screens/traders/dia/DiaExchangeSelectPopup.h"

namespace dov {

bool DiaExchangePopup::init(Answer answered) {
    const Look look{LocalizedString("dia_exchange_popup_title", "ダイヤ交換所"),
                    "images/barter_diamond_img.png", "images/barter_diamond_img_label.png",
                    LocalizedString("dia_exchange_popup_desc",
                                    "コインかチケットを渡すと\n少量のダイヤと\n交換してくれるわん！"),
                    LocalizedString("dia_exchange_popup_leftTime", "いなくなるまであと")};
    if (!TraderPopup::init(*DiaExchangeManager::getInstance(), look, std::move(answered))) return false;
    // The true answer tells the caller to make the trader leave. A selection closed without a
    // trade sends no event, so this offer stays open.
    on(events::diaExchangeDidFinish, [this] { answer(true); });
    return true;
}

void DiaExchangePopup::choose() { DiaExchangeSelectPopup::create()->showOn(contentLayer); }

}  // namespace dov
