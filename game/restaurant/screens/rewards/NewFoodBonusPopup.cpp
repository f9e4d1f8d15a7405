/*
 * Lays out what the cards for a first dish and a first catch have in common, on top of the panel
 * and picture from GetPopupBase. Subclasses call init first and then fill rewardBox. The share
 * button calls the subclass's share.
 */
#include "game/restaurant/screens/rewards/NewFoodBonusPopup.h"

#include "game/app/SoundManager.h"
#include "game/core/Foods.h"
#include "game/ui/FontUtils.h"
#include "game/ui/FoodPicture.h"
#include "game/ui/Share.h"

namespace dov {
namespace {

constexpr float pictureScale = 250.f / 300;
constexpr Vec2 nameAt{426, 556};
constexpr Vec2 descriptionAt{426, 506};
// The box fixes the width at 500 and leaves the height at 0. The anchor is at the top, so longer
// text grows downwards from descriptionAt.
constexpr kit::TextLook descriptionLook{
    .size = 25, .anchor = {0.5f, 1}, .align = Align::left, .box = {500, 0}, .opacity = 200};
constexpr Size meatTextRoom{500, 275};
constexpr Size boxSize{280, 122};
constexpr Vec2 boxAt{336, 230};
constexpr Vec2 shareHeadingAt{566, 270};
constexpr Vec2 shareAt{566, 220};

}  // namespace

bool NewFoodBonusPopup::init(PopupType type, const Foods& food, const std::string& name) {
    if (!GetPopupBase::init()) return false;
    picture->setPicture(kit::foodFile(food.getId(), kit::FoodSize::large));
    picture->setScale(pictureScale);
    addRibbon("images/common_bonuspopup_food_title_bg.png",
              type == PopupType::dish ? "images/common_bonuspopup_food_title_label_dish.png"
                                      : "images/common_bonuspopup_food_title_label_food.png");
    kit::text(panel, name, nameAt, {.size = 40, .maxWidth = 600});
    Label* const description = kit::text(panel, food.getDesc(), descriptionAt, descriptionLook);
    // Only a food's description is shrunk to fit 500 by 275; a dish's keeps its size.
    if (type == PopupType::food)
        FontUtils::shrinkWidthAndHeight(description, meatTextRoom.width, meatTextRoom.height);
    rewardBox = addRewardBox(panel, "images/common_bonuspopup_food_items_label.png", boxSize, boxAt);
    kit::text(panel, "-Share-", shareHeadingAt, 25);
    // The handler runs on a tap, after construction, so the virtual call reaches the subclass.
    kit::shareButton(panel, shareAt, [this] { share(SNSType::Share); });
    return true;
}

void NewFoodBonusPopup::showWithAnimation(std::function<void()> closed) {
    GetPopupBase::showWithAnimation(std::move(closed));
    SoundManager::playSE("sounds/16_se_bonus.mp3");
}

}  // namespace dov
