/*
 * Lays out the fish trader's form: a rule and one slot for the meat to give, then a rule and two
 * places for the fish to come.
 */
#include "game/event/screens/traders/FishExchangeSettingPopup.h"

#include "game/app/LocalizedString.h"

namespace dov {
namespace {

constexpr float giveRuleY = 631;
constexpr Vec2 slotAt{296, 511};
constexpr float returnHeadingY = 389;
constexpr float returnRuleY = 316;
constexpr Vec2 returnsAt[] = {{225, 219}, {367, 219}};

}  // namespace

bool FishExchangeSettingPopup::init(Answer answered) {
    constexpr SlotLook slot{.file = "images/bater_setting_fish_bg.png",
                            .iconAt = {59, 59},
                            .countAt = {219, 40},
                            .countColor = kit::brown,
                            .nameAt = {220, 76},
                            .nameRoom = 190};
    const std::string title = LocalizedString("food_fish_exchange_setting_popup_title", "あまちゃんと交換");
    // Has to come first, because the sections and pictures below are added to the form it sets up.
    // If it fails, nothing more is added.
    if (!FoodExchangeSettingBasePopup::init(FoodExchangeManagerBase::Fish, title, std::move(answered)))
        return false;

    // The limit of 50 is only told to the player here. Changing this text changes no amount.
    addGiveSection(
        LocalizedString("fish_exchange_popup_give_desc", "お肉を1つ選べるわん\nMAX50個まで渡せるわん"),
        giveRuleY);
    addSlot(slot, slotAt);

    addReturnSection(returnHeadingY,
                     LocalizedString("fish_exchange_popup_return_desc",
                                     "渡した肉と同じコインの分\n2種類の魚がランダムでもらえるよ"),
                     returnRuleY);
    // Which fish will come is left to chance, so both places show the same picture.
    for (const Vec2 at : returnsAt) kit::picture(panel, "images/barter_setting_fish_icon_random.png", at);
    return true;
}

}  // namespace dov
