/*
 * Extends the recipe popup with an offer of dia for sharing. The button marks the share as this
 * popup's own and posts the text. When a share is reported, that mark decides whether the reward
 * is paid, and answering the reward message closes the popup.
 */
#include "game/restaurant/screens/rewards/RecipeGetPopupWithShare.h"

#include "engine/app/Application.h"
#include "game/app/LocalizedString.h"
#include "game/core/OtherParameter.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/restaurant/RecipeManager.h"
#include "game/services/SNSManager.h"
#include "game/services/ShareTextManager.h"
#include "game/ui/AlertView.h"
#include "game/ui/Kit.h"
#include "game/ui/Share.h"

namespace dov {
namespace {

constexpr Vec2 offerLabelAt{182, 218};
constexpr Vec2 offerAt{186, 185};
constexpr Vec2 shareAt{392, 201};

}  // namespace

bool RecipeGetPopupWithShare::init(int recipe, int huntTarget) {
    // The panel is 738 high instead of 690 and its message box sits higher, which leaves a row for
    // the offer and the share button above OK.
    if (!RecipeGetPopup::init(recipe,
                              LocalizedString("recipe_get_popup_with_share_title", "初狩猟ボーナス！"),
                              LocalizedString("recipe_get_popup_with_share_desc", "新しいレシピをGETわん！"),
                              {.height = 738, .boxHeight = 76, .boxY = 304, .okY = 89}))
        return false;
    recipeId = recipe;
    targetId = huntTarget;
    kit::picture(panel, "images/common_bonuspopup_getrecipe_label_share.png", offerLabelAt);
    kit::text(panel, LocalizedString("recipe_get_popup_with_share_desc2", "シェアでダイヤをGET！"), offerAt,
              {.size = 24, .spacing = -1.2f});
    kit::shareButton(panel, shareAt, [this] { share(SNSType::Share); });
    // The mark is tested first, so a share made with another button doesn't trigger the payment.
    kit::onFirstShare(*this, [this] { return hasShared && getDiaByShare(); });
    return true;
}

void RecipeGetPopupWithShare::share(SNSType type) {
    ShareTextManager& texts = *ShareTextManager::getInstance();
    std::string text = texts.getNewRecipeMovieURL(targetId);
    // On Android a movie address is posted by itself. Elsewhere, or without an address, the text
    // is composed from the names of animal and recipe, with the address, possibly empty, passed
    // along.
    if (text.empty() || platform() != Platform::android) {
        const HuntTarget* const target = HuntTargetManager::getInstance()->getHuntTarget(targetId);
        text = texts.getNewRecipeText(target ? target->getName() : "",
                                      RecipeManager::getInstance()->getRecipe(recipeId)->getName(), text);
    }
    // Set before posting, so that the mark is in place whenever the result comes back.
    hasShared = true;
    SNSManager::getInstance()->post(type, text, nullptr, "meat_recipe_first_get");
}

bool RecipeGetPopupWithShare::getDiaByShare() {
    // If nothing is paid, there is no message and the popup stays open.
    if (!RecipeManager::payForSharing()) return false;
    const int dia = OtherParameter::getInstance()->getNewRecipeGetShareDiaNum();
    AlertView::showMessageBox(
        LocalizedString("recipe_get_popup_with_share_get_title", "投稿成功！"),
        format(LocalizedString("recipe_get_popup_with_share_get_body", "ダイヤを%d個GET！"), dia),
        whileAlive(this, [this](int) { closeAlert(); }));
    return true;
}

}  // namespace dov
