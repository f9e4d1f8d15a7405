/*
 * Builds the buttons along the upper edge of the home and keeps them in step with the player's
 * progress. The menu and the handle are made once in init. The goal and the crossover button live
 * on goalLayer, which refreshUnlockIcon removes and builds again, so their pointers must be
 * renewed with it. The flag isEnabled is shared: the menu and the goal check it when tapped, while
 * the crossover button is disabled directly.
 */
#include "game/home/screens/HomeHeaderBar.h"

#include "engine/scene/Director.h"
#include "engine/text/Label.h"
#include "game/app/LocalizedString.h"
#include "game/app/screens/MenuPopup.h"
#include "game/core/UserData.h"
#include "game/event/CollaborationManager.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/FinalGoalManager.h"
#include "game/progress/LevelStopBonusManager.h"
#include "game/progress/TutorialManager.h"
#include "game/progress/UnlockManager.h"
#include "game/progress/screens/goals/FinalGoalPopup.h"
#include "game/progress/screens/goals/LevelStopStatusPopup.h"
#include "game/progress/screens/goals/UnlockPopup.h"
#include "game/ui/BadgeSprite.h"
#include "game/ui/FontUtils.h"
#include "game/ui/Kit.h"

namespace dov {

namespace {

// Offsets from the middle of the screen's upper edge
constexpr Vec2 menuPlace{211, -62};
constexpr Vec2 goalPlace{31, -57};
constexpr Vec2 crossoverPlace{-126, -59};
constexpr float handleX = -230;
constexpr float handleStandsOut = 12;

// With a last unlocked id of 1 the goal stays hidden, and from 2 on it is shown.
constexpr int firstGoalShown = 2;
constexpr kit::CaptionLook smallCaption{18, kit::brown, 3};

}  // namespace

bool HomeHeaderBar::init(std::function<void()> expand) {
    if (!Layer::init()) return false;
    const auto openMenu = [this] {
        if (!isEnabled) return;
        if (const ref<MenuPopup> menu = MenuPopup::create()) menu->show();
    };
    // The button is null if it could not be made. Then there is no badge either, and refreshBadge
    // does nothing.
    if (MenuItemFile* const menu = addButton(this, "images/home_header_btn_menu.png", menuPlace, openMenu)) {
        const ref<BadgeSprite> badge = BadgeSprite::create();
        badge->setPosition(menu->size().width - 20, menu->size().height - 20);
        menu->addChild(badge);
        menuBadge = badge;
        refreshBadge();
    }
    // The handle is first placed by its middle and then moved down by half its height, so its
    // upper edge ends up 12 above the screen's edge. For a height of 60, the middle lies at 12 -
    // 30 = -18. It gets `expand` directly, without a check of isEnabled, and so keeps working
    // while the other buttons are off.
    if (MenuItemFile* const handle =
            addButton(this, "images/home_header_btn_expand.png", {handleX, handleStandsOut}, expand))
        handle->setPosition(handle->position() - Vec2{0, handle->size().height / 2});
    refreshUnlockIcon();
    return true;
}

MenuItemFile* HomeHeaderBar::addButton(Node* layer, const char* picture, Vec2 fromTop,
                                       std::function<void()> tapped) {
    // The edge is computed from the visible area, so the buttons stay at the top in windows of any
    // height. With an origin of 0 and a height of 960, the menu at -62 lands at y = 898.
    const float top = director().visibleOrigin().y + director().visibleSize().height;
    const Vec2 place = Vec2{director().visibleCenter().x, top} + fromTop;
    MenuItemFile* const button = kit::pictureButton(layer, picture, place, std::move(tapped));
    if (button) button->setAllowContinuousTap(true);
    return button;
}

void HomeHeaderBar::refreshBadge() {
    if (menuBadge) menuBadge->setNum(AchievementManager::getNewAchievementCount());
}

void HomeHeaderBar::refreshUnlockIcon() {
    // Both early returns leave an existing goalLayer as it is.
    if (TutorialManager::getCurrentTutorialStatus() < TutorialManager::openingStory) return;
    if (UserData::getInstance()->getLastUnlockedId() < firstGoalShown) return;
    if (goalLayer) goalLayer->removeFromParent();
    const ref<Node> layer = Node::create();
    addChild(layer);
    goalLayer = layer;
    addGoal();
    // The old button went away with the old goalLayer. Without this reset, setIsEnabled would use
    // a dangling pointer once the crossover has ended.
    crossoverButton = nullptr;
    if (CollaborationManager::getInstance()->isCollaboTerm()) addCrossover();
}

void HomeHeaderBar::addGoal() {
    MenuItemFile* const button =
        addButton(goalLayer, "images/home_header_btn_goal.png", goalPlace, [this] { openGoal(); });
    if (!button) return;
    std::string title;
    std::string body;
    // There are three stages: restaurant goals, then the final goal, then the ticket bonus once
    // the final reward has been unlocked. openGoal must distinguish the same stages, so that the
    // popup fits the label.
    const bool isAllReached = UnlockManager::getIsAllUnlocked();
    const bool isForTickets = isAllReached && FinalGoalManager::didUnlockReward();
    if (!isAllReached) {
        title = LocalizedString("status_header_unlock_title", "次のレストラン目標");
        body = UnlockManager::getCurrentTargetName();
    } else if (isForTickets) {
        title = LocalizedString("status_header_ticket_bonus", "チケットボーナスまで");
        body = std::to_string(LevelStopBonusManager::getLeftNum());
    } else {
        body = LocalizedString("status_header_final_goal", "最終目標");
    }
    Label* const goal = kit::text(button, body, {104, 30}, 24);
    goal->setSpacing(-2.4f);
    // Long goal names are narrowed to 65% of the button, for example to 130 on a button 200 wide.
    FontUtils::shrinkWidth(goal, button->size().width * 0.65f);
    kit::caption(button, title, {95, 6}, smallCaption);
    // A reached goal pulses, growing by a tenth and shrinking again every 0.8 seconds.
    if (UnlockManager::isReached()) button->run(sequence(scaleTo(0.4f, 1.1f), scaleTo(0.4f, 1)).forever());
}

// The stage is determined at the tap, not when the button was built.
void HomeHeaderBar::openGoal() {
    if (!isEnabled) return;
    if (!UnlockManager::getIsAllUnlocked()) return UnlockPopup::create()->show();
    if (FinalGoalManager::didUnlockReward()) return LevelStopStatusPopup::create()->show();
    FinalGoalPopup::create()->show();
}

void HomeHeaderBar::addCrossover() {
    crossoverButton = addButton(goalLayer, "images/limited/sarvenkol_home_btn.png", crossoverPlace,
                                [] { CollaborationManager::getInstance()->moveCollaboCookingScene(); });
    if (!crossoverButton) return;
    kit::caption(crossoverButton, "コラボ試験", {39, 8}, smallCaption);
    // The bar may be rebuilt while it is disabled, so the new button has to take over the current
    // state.
    crossoverButton->setEnabled(isEnabled);
}

void HomeHeaderBar::setIsEnabled(bool on) {
    isEnabled = on;
    if (crossoverButton) crossoverButton->setEnabled(on);
}

}  // namespace dov
