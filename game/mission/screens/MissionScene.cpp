/*
 * Builds the order tab and turns taps on its cards into changes of page. init chooses the large
 * card from the player's progress, adds the card of the spot orders below it and listens for the
 * events that the cards send, so the cards need not know the pages they lead to. When the entering
 * transition is over, onEnterTransitionDidFinish picks the tutorial step that is due. The large
 * card is chosen only in init, so a change of progress shows when the page is made again.
 */
#include "game/mission/screens/MissionScene.h"

#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/core/UserData.h"
#include "game/mission/Events.h"
#include "game/mission/screens/MissionDetailScene.h"
#include "game/mission/screens/MissionOrderButton.h"
#include "game/mission/screens/MissionReceiveOrderButton.h"
#include "game/mission/screens/MissionSubDetailScene.h"
#include "game/mission/screens/MissionSubOrderButton.h"
#include "game/ui/ExplainOnce.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "game/ui/TutorialPopup.h"
#include "game/ui/characters/Character.h"
#include "game/ui/characters/Dog.h"

namespace dov {
namespace {

constexpr Vec2 chefAt{246, 791};
constexpr Vec2 dogAt{608, 785};
constexpr float largeCardY = 576;
constexpr float spotCardY = 282;

using Tutorial = TutorialManager;

// Two questions choose between four cards: whether all main orders are cleared, which puts the
// extra order in the main order's place, and whether that order still has to be accepted.
ref<Node> makeLargeCard() {
    const UserData& player = *UserData::getInstance();
    if (MissionManager::getInstance()->getIsAllMainMissionCleared()) {
        if (player.needReceiveOrderForExtraMission()) return MissionExtraReceiveOrderButton::create();
        return MissionExtraOrderButton::create();
    }
    if (player.needReceiveOrderForMainMission()) return MissionMainReceiveOrderButton::create();
    return MissionMainOrderButton::create();
}

void meetFirstClient() {
    // The talk is chosen by the id of the order, so this must stay the id of the first main order.
    constexpr int firstOrder = 1;
    circleTo(routes::missionStory(firstOrder, false), 2.f);
    // MissionOrderButton shows the main order only from this status on, so the step has to be
    // finished here, where the first client comes.
    Tutorial::finishTutorial(Tutorial::firstRewardClosed);
}

/// Explains the second main order and the first extra order, once the player has accepted them.
void explainReceivedOrder() {
    const UserData& player = *UserData::getInstance();
    if (MissionManager::getInstance()->getIsAllMainMissionCleared()) {
        // An order that still waits for acceptance gets no explanation yet; a later entry to the
        // tab asks again.
        if (!player.needReceiveOrderForExtraMission()) explainOnce(Tutorial::allOrdersCleared);
    } else if (player.getMainMissionId() == 2 && !player.needReceiveOrderForMainMission()) {
        explainOnce(Tutorial::secondOrder);
    }
}

}  // namespace

ref<TabChild> routes::missionPage() { return MissionScene::create(); }

MissionScene::MissionScene() { CrashlyticsUtils::logClassName(this); }

bool MissionScene::init() {
    kit::picture(this, "images/restaurant_mission_top_bg.png", visibleCenter);
    addFigures();
    kit::add(this, makeLargeCard(), {visibleCenter.x, largeCardY});
    kit::add(this, MissionSubOrderButton::create(), {visibleCenter.x, spotCardY});

    on(events::mainOrderButtonTapped,
       [this] { changeLayer(MissionDetailScene::create(MissionManager::mainMission), TabMissionDetail); });
    on(events::extraOrderButtonTapped,
       [this] { changeLayer(MissionDetailScene::create(MissionManager::extraMission), TabMissionDetail); });
    on(events::subOrderButtonTapped,
       [this] { changeLayer(MissionSubDetailScene::create(), TabMissionDetail); });
    return true;
}

void MissionScene::addFigures() {
    if (Character* const chef = kit::add(this, Character::create(false), chefAt)) {
        // The anchor is the middle of the lower edge, so chefAt and dogAt tell where the figures
        // stand, whatever their height.
        chef->setAnchor({0.5f, 0});
        chef->setFlippedX(true);
    }
    if (Dog* const dog = kit::add(this, Dog::create(false), dogAt)) dog->setAnchor({0.5f, 0});
}

void MissionScene::onEnterTransitionDidFinish() {
    TabChild::onEnterTransitionDidFinish();
    // One branch runs per entry. After the popup, the first client's talk therefore waits until
    // the tab is entered again.
    if (Tutorial::shouldShowTutorial(Tutorial::ordersExplained)) {
        TutorialPopup::create(TutorialPopup::orders)->show();
        Tutorial::finishTutorial(Tutorial::ordersExplained);
    } else if (Tutorial::shouldShowTutorial(Tutorial::firstRewardClosed)) {
        // The next change of scene starts from a timer 0.2 seconds later, not inside the callback
        // that ends the current transition.
        timers().once("changeScene", 0.2, meetFirstClient);
    } else {
        explainReceivedOrder();
    }
}

}  // namespace dov
