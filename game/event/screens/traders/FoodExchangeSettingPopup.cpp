/*
 * Builds the vegetable trader's form: a section with three slots for the foods to give, above a
 * section with three pictures of random foods and a count beside each. init lays these out once,
 * and updateView later rewrites the counts from the foods that are in the slots.
 */
#include "game/event/screens/traders/FoodExchangeSettingPopup.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/event/FoodExchangeManager.h"

namespace dov {
namespace {

constexpr float giveRuleY = 635;
constexpr Vec2 slotsAt[] = {{140, 511}, {296, 511}, {452, 511}};
constexpr float returnHeadingY = 357;
constexpr float returnRuleY = 288;
constexpr Vec2 returnsAt[] = {{123, 207}, {270, 207}, {415, 207}};
constexpr Vec2 countFromReturn{36, 0};

}  // namespace

bool FoodExchangeSettingPopup::init(Answer answered) {
    constexpr SlotLook slot{.file = "images/bater_setting_food_bg.png",
                            .iconAt = {59, 69},
                            .countAt = {60, 10},
                            .countColor = colors::white,
                            .nameAt = {58, -28},
                            .nameRoom = 148};
    const std::string title = LocalizedString("food_vege_exchange_setting_popup_title", "ベジまごと交換");
    // The base goes first, because everything below is added to the panel.
    if (!FoodExchangeSettingBasePopup::init(FoodExchangeManagerBase::Food, title, std::move(answered)))
        return false;

    addGiveSection(LocalizedString("food_exchange_popup_give_desc",
                                   "3つまで食材を選べるわん\n1種類につきMAX99個まで渡せるわん"),
                   giveRuleY);
    for (const Vec2 at : slotsAt) addSlot(slot, at);

    addReturnSection(
        returnHeadingY,
        LocalizedString("food_exchange_popup_return_desc", "渡した数だけ\n3種類の食材がランダムでもらえるよ"),
        returnRuleY);
    for (const Vec2 at : returnsAt) {
        kit::picture(panel, "images/barter_setting_icon_random.png", at);
        // The label starts 36 to the right of its picture's position, the first at 123 + 36 = 159.
        // It is kept so that updateView can reach it.
        returnCounts.push_back(
            kit::text(panel, "x0", at + countFromReturn, {.size = 24, .anchor = kit::leftMiddle}));
    }
    return true;
}

void FoodExchangeSettingPopup::updateView() {
    FoodExchangeSettingBasePopup::updateView();
    // One number is worked out from the whole give list and written to each label.
    const int each = FoodExchangeManager::getReturnCount(FoodExchangeManager::totalCount(getGiveList()));
    for (Label* const count : returnCounts) count->setText(format(" x %d", each));
}

}  // namespace dov
