/*
 * Builds the form for giving foods from a trader's description and keeps it up to date. A tap on a
 * slot opens the food list, the pick is stored in that slot, and `updateView` then redraws the
 * slots, the returns and the button. The amounts shown and those given both come from the
 * manager's `getGiveCount`. The form answers true once the confirmation popup reports a gift, and
 * false when it is cancelled.
 */
#include "game/event/screens/traders/FoodExchangeSettingBasePopup.h"

#include "game/app/LocalizedString.h"
#include "game/core/FoodManager.h"
#include "game/event/screens/traders/FoodExchangeConfirmPopup.h"
#include "game/event/screens/traders/FoodExchangeSelectPopup.h"
#include "game/event/screens/traders/TradeKit.h"
#include "game/ui/FontUtils.h"
#include "game/ui/FoodPicture.h"

namespace dov {
namespace {

constexpr float giveHeadingY = 709;
constexpr float ruleX = 297;
constexpr float nameFont = 20;
constexpr float foodScale = 0.7f;
constexpr Vec2 countFromReturn{36, 0};
constexpr kit::ButtonLook giveLook = kit::blue(474, 30).repeating();
constexpr Vec2 giveAt{295, 87};
constexpr Color greyOutline{91, 91, 91};

}  // namespace

bool FoodExchangeSettingBasePopup::init(FoodExchangeManagerBase::Type type, Answer answered) {
    if (!YesNoPopup::init(tradeKit::panelSize, std::move(answered), tradeKit::choiceSkin)) return false;
    // Set before anything that reads it: the headings, rules, slots and return pictures below all
    // take their texts and places from it.
    trader = FoodTrader::of(type);
    tradeKit::title(panel, trader.formTitle);
    addGiveButton();
    kit::cancelButton(panel, [this] { answer(false); });

    tradeKit::section(panel, LocalizedString("food_exchange_popup_give_title", "あげる食材"), giveHeadingY);
    kit::body(panel, trader.giveRule, {ruleX, trader.giveRuleY}, 24);
    for (const Vec2 at : trader.slotsAt) addSlot(at);

    tradeKit::section(panel, LocalizedString("food_exchange_popup_return_title", "もらえる食材"),
                      trader.returnHeadingY);
    kit::body(panel, trader.returnRule, {ruleX, trader.returnRuleY}, 24);
    for (const Vec2 at : trader.returnsAt) {
        kit::picture(panel, trader.returnPicture, at);
        // `returnCount` may be empty for a trader. Then no labels are made, and `updateView` has
        // no return amounts to write.
        if (trader.returnCount)
            returnCounts.push_back(
                kit::text(panel, "x0", at + countFromReturn, {.size = 24, .anchor = kit::leftMiddle}));
    }
    return true;
}

// Two looks share one place: the real button, and a grey picture of it that has no action. The
// form opens without foods, so the real one starts hidden, and `updateView` swaps them.
void FoodExchangeSettingBasePopup::addGiveButton() {
    const std::string words = LocalizedString("food_exchange_setting_popup_no", "これで依頼する");
    giveButton = kit::button(panel, giveLook, words, giveAt, [this] { showConfirmPopup(); });
    giveButton->setVisible(false);
    idleGiveButton =
        kit::nineSlice(panel, kit::skins::button("images/common_alert_btn_gray.png"), giveLook.size, giveAt);
    kit::caption(idleGiveButton, words, giveLook.size.center(), {giveLook.caption.size, greyOutline});
}

void FoodExchangeSettingBasePopup::addSlot(Vec2 at) {
    const FoodTrader::Slot& look = trader.slot;
    // The size is read before the new slot is added, so it is that slot's index: 0 for the first,
    // 1 for the second. An index stays valid when the vector grows and moves its elements, which a
    // pointer would not.
    Node* const button = kit::button(panel, kit::plain(look.file).repeating(), "", at,
                                     [this, index = slots.size()] { selectFood(index); });
    slots.push_back({.icon = kit::picture(button, "images/bater_setting_icon_add.png", look.iconAt),
                     .count = kit::text(button, "", look.countAt, 17, look.countColor),
                     .name = kit::text(button, "", look.nameAt, nameFont)});
}

void FoodExchangeSettingBasePopup::updateView() {
    const std::string countText = LocalizedString("food_exchange_setting_popup_give_num", "%d個(%d)");
    for (const Slot& slot : slots) {
        // An empty slot keeps its plus picture and blank texts.
        if (!slot.food) continue;
        const Foods& food = *slot.food;
        slot.icon->setPicture(kit::foodFile(food.getId()));
        slot.icon->setScale(foodScale);
        slot.count->setText(format(countText, trader.manager->getGiveCount(food), food.getOwnNum()));
        // Back to full size before the new name is fitted, or a short name would stay small after
        // a long one had been shrunk.
        slot.name->setFontSize(nameFont);
        slot.name->setText(food.getName());
        FontUtils::shrinkWidth(slot.name, trader.slot.nameRoom);
    }
    const int given = FoodExchangeManagerBase::totalCount(getGiveList());
    // Calling `returnCount` needs no check here, because labels exist only if it is set.
    for (Label* const count : returnCounts) count->setText(format(" x %d", trader.returnCount(given)));
    // Goes by the total amount, not by the number of filled slots: a food with a give count of 0
    // leaves the grey button in place.
    giveButton->setVisible(given > 0);
    idleGiveButton->setVisible(given == 0);
}

// Empty slots are left out, so the list can be shorter than `slots` and its positions need not
// match theirs.
FoodExchangeManagerBase::FoodList FoodExchangeSettingBasePopup::getGiveList() const {
    FoodExchangeManagerBase::FoodList list;
    for (const Slot& slot : slots)
        if (slot.food) list.push_back({slot.food->getId(), trader.manager->getGiveCount(*slot.food)});
    return list;
}

void FoodExchangeSettingBasePopup::selectFood(size_t slot) {
    const auto picked = [this, slot](int foodId) {
        slots[slot].food = FoodManager::getInstance()->getFood(foodId);
        updateView();
    };
    // The list includes the food of the tapped slot itself, so that food can't be picked again,
    // but another one can replace it.
    FoodExchangeSelectPopup::create(getGiveList(), *trader.manager, picked)->showOn(contentLayer);
}

void FoodExchangeSettingBasePopup::showConfirmPopup() {
    // Without a gift the form stays open and its slots keep their foods.
    const auto closeAfterGift = [this](bool isGiven) {
        if (isGiven) answer(true);
    };
    FoodExchangeConfirmPopup::create(getGiveList(), *trader.manager, closeAfterGift)->showOn(contentLayer);
}

}  // namespace dov
