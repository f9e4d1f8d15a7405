/*
 * Builds the card that shows what a served order has paid; it pays nothing itself. init() sets the
 * order, its kind and its recipe, and the other methods read these. An extra order shows tickets.
 * A main order shows its recipe, and closing the card then opens a second popup for that recipe
 * before the card goes away.
 */
#include "game/mission/screens/MissionMainClearPopup.h"

#include "game/app/LocalizedString.h"
#include "game/mission/screens/ClientBalloon.h"
#include "game/restaurant/Recipe.h"
#include "game/restaurant/screens/rewards/RecipeGetPopup.h"
#include "game/services/SNSManager.h"
#include "game/services/ShareTextManager.h"
#include "game/ui/PriceTag.h"
#include "game/ui/Share.h"
#include "game/ui/characters/Character.h"
#include "game/ui/characters/CharacterMain.h"
#include "game/ui/characters/Dog.h"
#include "game/ui/effects/ConfettiLayer.h"

namespace dov {
namespace {

constexpr Vec2 thanksOffset{-10, -10};  // from the balloon's middle
constexpr kit::TextLook thanksLook{.size = 20, .align = Align::left, .box = {210, 120}};
constexpr float confettiHeight = 400;

// Sizes and positions on the panel
constexpr Vec2 headlineAt{428, 564};
constexpr Size boxSize{460, 216};
constexpr Vec2 boxAt{426, 379};
constexpr Vec2 shareAt{426, 206};

// Layout of the reward box
constexpr Vec2 experienceAt{101, 144};
constexpr Vec2 coinsAt{275, 144};
constexpr Vec2 recipeAt{131, 72};
constexpr Vec2 ticketsAt{210, 72};
constexpr PriceTagLook amountLook{.gap = 28, .maxWidth = 122};

// The recipe popup lies in front of the confetti, which may still be falling.
enum Depth { confetti = 2, newRecipe = 3 };

}  // namespace

bool MissionMainClearPopup::init(const MissionBase& served, MissionManager::MissionType type) {
    if (!GetPopupBase::init() || !chef || !dog) return false;
    // Only the address is kept, so the order must outlive the popup. The orders in the master
    // tables do.
    order = &served;
    isExtra = type == MissionManager::extraMission;
    // The type must match the order, because the id is looked up in the table of that type. The
    // recipe stays null for extra orders and for unknown recipes.
    if (!isExtra) recipe = MissionManager::getMainMission(order->getId())->getRewardRecipe();

    // Hidden and not removed, because addClient() takes the dog's position and depth for the
    // client.
    for (Node* const unused : std::initializer_list<Node*>{chef, dog, stars}) unused->setVisible(false);
    addClient();
    addRibbon("images/common_bonuspopup_mission_title_bg.png",
              "images/common_bonuspopup_mission_title_label.png");
    kit::text(panel,
              isExtra ? LocalizedString("mission_main_clear_popup_headline_extra",
                                        "Mr.キンカーから\nチケットをもらいました")
                      : LocalizedString("mission_main_clear_popup_headline",
                                        "新しいレシピをお客さんから\n教えてもらいました"),
              headlineAt, 28);
    addRewards();
    kit::largeShareButton(panel, shareAt, [this] { share(SNSType::Share); });
    return true;
}

void MissionMainClearPopup::addClient() {
    SACBase* const client =
        kit::add(contentLayer, CharacterMain::create(order->getCharaId()), dog->position(), dog->z());
    // If the character can't be created, the card appears without client and balloon.
    if (!client) return;
    client->setAnchor({0.5f, 0});
    client->playSection("happy", false);
    // The anchor is at the middle of the feet, so this is the middle of the left edge. A client of
    // 200 by 300 at {500, 100} gives {400, 250}. The balloon's anchor is its right edge, so it
    // extends to the left from there.
    const Vec2 tip = client->position() + Vec2{-client->size().width / 2, client->size().height / 2};
    if (Node* const balloon = kit::add(contentLayer, ClientBalloon::create(), tip, dog->z()))
        kit::text(balloon, order->getCompleteMessage(), balloon->size().center() + thanksOffset, thanksLook);
}

void MissionMainClearPopup::addRewards() {
    Node* const box = addRewardBox(panel, "images/common_bonuspopup_mission_items_label.png", boxSize, boxAt);
    kit::price(box, Currency::exp, order->getRewardExp(), experienceAt, amountLook);
    kit::price(box, Currency::coin, order->getRewardCoin(), coinsAt, amountLook);
    if (isExtra) {
        const int tickets = MissionManager::getExtraMission(order->getId())->getRewardTicketNum();
        kit::price(box, Currency::ticket, format("x%d", tickets), ticketsAt, {.size = 28, .gap = 25});
    } else if (recipe) {
        kit::price(box, Currency::recipe, recipe->getName(), recipeAt,
                   {.size = 28, .gap = 31, .maxWidth = 280});
    }
}

void MissionMainClearPopup::showWithAnimation(std::function<void()> closed) {
    GetPopupBase::showWithAnimation(std::move(closed));
    // The area's middle lies half its height below the top: on a popup 1136 high that is y 936,
    // and the confetti covers 736 to 1136.
    ConfettiLayer::throwOn(*this, {size().width / 2, size().height - confettiHeight / 2},
                           Size{visibleSize.width, confettiHeight}, confetti);
}

void MissionMainClearPopup::close() {
    // Without a recipe there is nothing more to show. Otherwise the card stays open beneath the
    // recipe popup and closes when that one calls back.
    if (!recipe) return GetPopupBase::close();
    kit::add(this, RecipeGetPopup::create(recipe->getRecipeId()), {}, newRecipe)->showWithCallback([this] {
        GetPopupBase::close();
    });
}

void MissionMainClearPopup::share(SNSType type) {
    ShareTextManager& texts = *ShareTextManager::getInstance();
    const std::string text =
        isExtra ? texts.getExtraOrderCompleteText(order->getName())
                : texts.getMainOrderCompleteText(order->getName(), recipe ? recipe->getName() : "");
    SNSManager::getInstance()->postScreenShot(type, text, isExtra ? "extra_order" : "main_order");
}

}  // namespace dov
