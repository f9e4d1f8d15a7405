#include "game/event/screens/traders/FoodExchangePopup.h"

#include "game/app/LocalizedString.h"
#include "game/event/screens/traders/FishExchangeSettingPopup.h"
#include "game/event/screens/traders/FoodExchangeSettingPopup.h"

namespace dov {

bool FoodExchangePopup::init(FoodExchangeManagerBase::Type kind, Answer answered) {
    type = kind;
    const std::string timeCaption = LocalizedString("food_exchange_popup_leftTime", "いなくなるまであと");
    const Look vegetables{
        LocalizedString("food_exchange_popup_title", "ベジまごの食材交換"), "images/barter_img.png",
        "images/barter_img_label.png",
        LocalizedString("food_exchange_popup_desc",
                        "食材を3つまで渡すと\n3時間後にランダムな食材を\n獲ってきてくれるわん！"),
        timeCaption};
    const Look fish{LocalizedString("fish_exchange_popup_title", "あまちゃんの食材交換"),
                    "images/barter_fish_img.png", "images/barter_fish_img_label.png",
                    LocalizedString("fish_exchange_popup_desc",
                                    "お肉を渡すと3時間後\nランダムにお魚を\n獲ってきてくれるわん！"),
                    timeCaption};
    return TraderPopup::init(FoodExchangeManagerBase::of(type),
                             type == FoodExchangeManagerBase::Fish ? fish : vegetables, std::move(answered));
}

void FoodExchangePopup::showSettingPopup() {
    const Answer closeAfterGift = [this](bool isGiven) {
        if (isGiven) answer(false);
    };
    if (type == FoodExchangeManagerBase::Fish) {
        FishExchangeSettingPopup::create(closeAfterGift)->showOn(contentLayer);
    } else {
        FoodExchangeSettingPopup::create(closeAfterGift)->showOn(contentLayer);
    }
}

}  // namespace dov
