/*
 * Shows a first catch and chains it to the popup for its recipe. init looks up the meat and the
 * recipe and refuses the reward if either is unknown, so share and close use both without checks.
 */
#include "game/restaurant/screens/rewards/NewHuntBonusPopup.h"

#include "game/core/FoodManager.h"
#include "game/hunt/HuntRewardData.h"
#include "game/restaurant/RecipeManager.h"
#include "game/restaurant/screens/rewards/RecipeGetPopupWithShare.h"
#include "game/services/SNSManager.h"
#include "game/services/ShareTextManager.h"
#include "game/ui/Kit.h"

namespace dov {

bool NewHuntBonusPopup::init(const HuntRewardData& reward) {
    meat = FoodManager::getInstance()->getFood(reward.getItemId());
    recipe = RecipeManager::getInstance()->getRecipe(reward.getRewardRecipeId());
    targetId = reward.getTargetId();
    if (!meat || !recipe || !NewFoodBonusPopup::init(PopupType::food, *meat, reward.getName())) return false;
    const Size box = rewardBox->size();
    // Leaves 10 free on both sides: in a box 280 wide, the name gets 260.
    kit::text(rewardBox, recipe->getName(), box.center(), {.size = 27, .maxWidth = box.width - 20});
    return true;
}

void NewHuntBonusPopup::share(SNSType type) {
    const std::string text =
        ShareTextManager::getInstance()->getNewMeatText(meat->getName(), recipe->getName());
    SNSManager::getInstance()->postScreenShot(type, text, "meat_first_get");
}

void NewHuntBonusPopup::close() {
    constexpr int inFront = 3;
    // The recipe popup is a child of this card and lies in front of it. Its callback calls the
    // base's close, because this class's close would open another recipe popup.
    kit::add(this, RecipeGetPopupWithShare::create(recipe->getRecipeId(), targetId), {}, inFront)
        ->showWithCallback([this] { GetPopupBase::close(); });
}

}  // namespace dov
