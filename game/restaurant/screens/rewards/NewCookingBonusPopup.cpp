/*
 * Builds the card for a first dish by adding its coins and experience to the reward box that the
 * base class has laid out. The dish found in init is kept for sharing. Closing depends on the
 * tutorial: it either dismisses the card or moves on to the story of the first order.
 */
#include "game/restaurant/screens/rewards/NewCookingBonusPopup.h"

#include "game/core/FoodManager.h"
#include "game/progress/TutorialManager.h"
#include "game/services/SNSManager.h"
#include "game/services/ShareTextManager.h"
#include "game/ui/PriceTag.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {
namespace {

// Layout of the reward box
constexpr Vec2 coinsAt{120, 80};
constexpr Vec2 experienceAt{120, 36};
constexpr PriceTagLook rewardLook{.gap = 25, .maxWidth = 125};

}  // namespace

void routes::showFirstCooking(Node& layer, int foodId) {
    if (const ref<NewCookingBonusPopup> card = NewCookingBonusPopup::create(foodId)) card->showAlert(&layer);
}

bool NewCookingBonusPopup::init(int foodId) {
    dish = FoodManager::getInstance()->getFood(foodId);
    // The null check must come first, as the base takes the dish by reference. The reward box
    // exists only after the base's init.
    if (!dish || !NewFoodBonusPopup::init(PopupType::dish, *dish, dish->getName())) return false;
    kit::price(rewardBox, Currency::coin, dish->getCoinFirst(), coinsAt, rewardLook);
    kit::price(rewardBox, Currency::exp, dish->getExpFirst(), experienceAt, rewardLook);
    return true;
}

void NewCookingBonusPopup::share(SNSType type) {
    const std::vector<Foods::Stuff>& stuffs = dish->getStuffs();
    // The text names just the first ingredient. A dish without ingredients, or with an unknown
    // first one, gives an empty name.
    const Foods* const first =
        stuffs.empty() ? nullptr : FoodManager::getInstance()->getFood(stuffs[0].foodId);
    const std::string text =
        ShareTextManager::getInstance()->getNewDishBonusText(first ? first->getName() : "", dish->getName());
    SNSManager::getInstance()->postDishImage(type, text, dish->getId(), "dish_first_get");
}

void NewCookingBonusPopup::close() {
    if (!TutorialManager::shouldShowTutorial(TutorialManager::firstRewardClosed))
        return GetPopupBase::close();
    // The step is marked as finished before the scene changes. The base's close isn't called on
    // this path.
    TutorialManager::finishTutorial(TutorialManager::firstRewardClosed);
    constexpr int firstOrder = 1;
    circleTo(routes::missionStory(firstOrder, false), 2.f);
}

}  // namespace dov
