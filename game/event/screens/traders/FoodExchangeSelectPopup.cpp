/*
 * Fills a picker with the foods a trader wants and reports the id of the one tapped. The foods
 * already in slots are passed in, so that their rows can be ticked and refused.
 */
#include "game/event/screens/traders/FoodExchangeSelectPopup.h"

#include "game/app/LocalizedString.h"
#include "game/core/Foods.h"
#include "game/event/screens/traders/FoodExchangeSelectCell.h"

namespace dov {

bool FoodExchangeSelectPopup::init(FoodExchangeManagerBase::FoodList inSlots,
                                   const FoodExchangeManagerBase& trader, Picked onPick) {
    // The lists are filled before the base `init`, so `choiceCount` and `choiceAt` have their data
    // as soon as the base asks for rows.
    foods = trader.getWantedFoods();
    chosen = std::move(inSlots);
    picked = std::move(onPick);
    constexpr Look style{"images/barter_setting_select_bg.png", "images/barter_setting_select_cell.png",
                         "images/barter_setting_select_icon_check.png"};
    if (!PickerPopup::init(style, LocalizedString("food_exchange_select_popup_title", "食材を選ぶ"),
                           LocalizedString("food_exchange_select_popup_desc", "渡す食材を選ぶわん！")))
        return false;
    kit::cancelButton(panel, [this] { closeAlert(); });
    return true;
}

bool FoodExchangeSelectPopup::isChosen(const Foods& food) const {
    return FoodExchangeManagerBase::isContainSameFood(chosen, food.getId());
}

PickerPopup::Choice FoodExchangeSelectPopup::choiceAt(int index) const {
    // Returned as a plain `Choice`. The cell type adds a constructor but no fields, so nothing is
    // lost.
    return FoodExchangeSelectCell(*foods[index], isChosen(*foods[index]));
}

void FoodExchangeSelectPopup::pick(int index) {
    const Foods& food = *foods[index];
    // Such a row is still listed, but a tap on it does nothing and the list stays open.
    if (food.getOwnNum() < 1 || isChosen(food)) return;
    picked(food.getId());
    closeAlert();
}

}  // namespace dov
