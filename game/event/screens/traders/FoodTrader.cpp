/*
 * Describes the two food traders as data: manager, offer, form layout, rule texts and delivery
 * basket. Code that holds a FoodTrader can serve both traders and read the differences from it.
 * The type decides which description is returned: Fish gives the fish trader and any other value
 * the vegetable trader.
 */
#include "game/event/screens/traders/FoodTrader.h"

#include "game/app/LocalizedString.h"
#include "game/event/Events.h"
#include "game/event/FishExchangeManager.h"
#include "game/event/FoodExchangeManager.h"
#include "game/event/screens/traders/FishExchangeSettingPopup.h"
#include "game/event/screens/traders/FoodExchangeSettingPopup.h"

namespace dov {

// Looks up the texts at the time of the call and stores them as strings, so a trader that is kept
// doesn't follow a later change of language. The manager is the shared instance and isn't owned by
// the result.
FoodTrader FoodTrader::of(FoodExchangeManagerBase::Type type) {
    const std::string timeCaption = LocalizedString("food_exchange_popup_leftTime", "いなくなるまであと");
    // One slot is offered and two kinds of fish come back. returnCount isn't set and stays null,
    // so it must be checked before it is called. In the slot the name stands above the count, at y
    // 76 and 40, both to the right of the icon. Designated initializers must keep the order of the
    // fields in FoodTrader.
    if (type == FoodExchangeManagerBase::Fish)
        return {
            .manager = FishExchangeManager::getInstance(),
            .offer = {LocalizedString("fish_exchange_popup_title", "あまちゃんの食材交換"),
                      "images/barter_fish_img.png", "images/barter_fish_img_label.png",
                      LocalizedString("fish_exchange_popup_desc",
                                      "お肉を渡すと3時間後\nランダムにお魚を\n獲ってきてくれるわん！"),
                      timeCaption},
            .createForm = FishExchangeSettingPopup::create<YesNoPopup::Answer>,
            .formTitle = LocalizedString("food_fish_exchange_setting_popup_title", "あまちゃんと交換"),
            .giveRule = LocalizedString("fish_exchange_popup_give_desc",
                                        "お肉を1つ選べるわん\nMAX50個まで渡せるわん"),
            .giveRuleY = 631,
            .slot = {"images/bater_setting_fish_bg.png", {59, 59}, {219, 40}, kit::brown, {220, 76}, 190},
            .slotsAt = {{296, 511}},
            .returnHeadingY = 389,
            .returnRule = LocalizedString("fish_exchange_popup_return_desc",
                                          "渡した肉と同じコインの分\n2種類の魚がランダムでもらえるよ"),
            .returnRuleY = 316,
            .returnPicture = "images/barter_setting_fish_icon_random.png",
            .returnsAt = {{225, 219}, {367, 219}},
            .basket = "animation/sac/bascket_fish.sam",
            .basketPlaces = "json/swf/basket_barter_fish.json",
            .basketOpened = &events::cardboardForFishExchangeOpen,
            .basketTitle = LocalizedString("home_scene_retrun_fish_get_popup_title", "あまちゃんのお届け物")};
    // Three slots are offered and three kinds come back. The slots are 156 apart (140, 296, 452),
    // so names up to the 148 of nameRoom fit side by side. A name's y of -28 puts it below the
    // slot's picture.
    return {
        .manager = FoodExchangeManager::getInstance(),
        .offer = {LocalizedString("food_exchange_popup_title", "ベジまごの食材交換"), "images/barter_img.png",
                  "images/barter_img_label.png",
                  LocalizedString("food_exchange_popup_desc",
                                  "食材を3つまで渡すと\n3時間後にランダムな食材を\n獲ってきてくれるわん！"),
                  timeCaption},
        .createForm = FoodExchangeSettingPopup::create<YesNoPopup::Answer>,
        .formTitle = LocalizedString("food_vege_exchange_setting_popup_title", "ベジまごと交換"),
        .giveRule = LocalizedString("food_exchange_popup_give_desc",
                                    "3つまで食材を選べるわん\n1種類につきMAX99個まで渡せるわん"),
        .giveRuleY = 635,
        .slot = {"images/bater_setting_food_bg.png", {59, 69}, {60, 10}, colors::white, {58, -28}, 148},
        .slotsAt = {{140, 511}, {296, 511}, {452, 511}},
        .returnHeadingY = 357,
        .returnRule = LocalizedString("food_exchange_popup_return_desc",
                                      "渡した数だけ\n3種類の食材がランダムでもらえるよ"),
        .returnRuleY = 288,
        .returnPicture = "images/barter_setting_icon_random.png",
        .returnsAt = {{123, 207}, {270, 207}, {415, 207}},
        .returnCount = FoodExchangeManager::getReturnCount,
        .basket = "animation/sac/bascket.sam",
        .basketPlaces = "json/swf/basket_barter_vegetable.json",
        .basketOpened = &events::cardboardForFoodExchangeOpen,
        .basketTitle = LocalizedString("home_scene_retrun_food_get_popup_title", "ベジまごのお届け物")};
}

}  // namespace dov
