/*
 * Shows a trader's offer and, when it is chosen, opens the form made by that trader's own
 * `createForm`.
 */
#include "game/event/screens/traders/FoodExchangePopup.h"

namespace dov {

bool FoodExchangePopup::init(FoodExchangeManagerBase::Type type, Answer answered) {
    const FoodTrader trader = FoodTrader::of(type);
    createForm = trader.createForm;
    return TraderPopup::init(*trader.manager, trader.offer, std::move(answered));
}

void FoodExchangePopup::showSettingPopup() {
    // A form left without a gift keeps the offer open, so the player can choose again.
    const auto closeAfterGift = [this](bool isGiven) {
        if (isGiven) answer(false);
    };
    createForm(closeAfterGift)->showOn(contentLayer);
}

}  // namespace dov
