/*
 * Builds a list for jumping into the opening tutorial or looking at its popups. The jump rows
 * store a tutorial step and then change the scene, so that the game continues as if that step had
 * just been done. The popup rows store nothing and appear over this list.
 */
#include "game/debug/progress/TutorialDebugScene.h"

#include "game/core/UserData.h"
#include "game/progress/TutorialManager.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "game/ui/TutorialPopup.h"

namespace dov {

namespace {

void setLastStep(TutorialManager::TutorialStatus step) { UserData::getInstance()->setTutorialStatus(step); }

// Besides the step, this stores the last unlocked goal. Both are written before the home scene is
// requested, so the home finds them in place.
void skipTutorial() {
    setLastStep(TutorialManager::firstRareEvent);
    UserData::getInstance()->setLastUnlockedId(2);
    director().replaceScene(routes::home());
}

/// The next scene looks at the step while it is built, so the step is stored first.
template <class Route, class... Args>
std::function<void()> resumesAfter(TutorialManager::TutorialStatus step, Route route, Args... args) {
    // Everything is captured by value, since the function runs long after resumesAfter has
    // returned. The route is called only at the tap, after the step is stored.
    return [=] {
        setLastStep(step);
        circleTo(route(args...), 2);
    };
}

// Creates a new popup at each tap, so a row can be used repeatedly.
std::function<void()> explains(TutorialPopup::TutorialPopupType type) {
    return [type] { TutorialPopup::create(type)->show(); };
}

}  // namespace

bool TutorialDebugScene::init() {
    using Step = TutorialManager;
    // A jump names the step already done, not the one to play: the first main mission stores
    // firstRewardClosed, then opens missionStory with 1 and false. The status reset changes no
    // scene and only confirms with a message.
    return DebugListScene::init({
        {"チュートリアルスキップ", skipTutorial},
        {"冒頭会話から", debug::leadsTo(routes::tutorialStory, routes::Story::arrival)},
        {"ハントに行こう！から", resumesAfter(Step::arrivalStory, routes::home)},
        {"肉を料理だ！から", resumesAfter(Step::kindsOfHunt, routes::home)},
        {"メインミッション１つめから", resumesAfter(Step::firstRewardClosed, routes::missionStory, 1, false)},
        {"ミッション達成後のストーリーから",
         resumesAfter(Step::firstOrderCleared, routes::tutorialStory, routes::Story::restaurant)},
        {"チュートリアルステータスリセット", [] { setLastStep(Step::nothingDone); },
         "チュートリアルのステータスをリセットしました"},
        {"ハントに行こう！popup", explains(TutorialPopup::goHunting)},
        {"肉を料理だ！popup", explains(TutorialPopup::goCooking)},
        {"料理の完成popup", explains(TutorialPopup::finishADish)},
        {"料理スタート！popup", explains(TutorialPopup::startADish)},
        {"オーダーについてpopup", explains(TutorialPopup::orders)},
        {"2種類のハントpopup", explains(TutorialPopup::kindsOfHunt)},
        {"目指すは大人気店！popup", explains(TutorialPopup::restaurantGoal)},
        {"てんちょー強化popup", explains(TutorialPopup::dogPowerups)},
        {"ハント試験popup", explains(TutorialPopup::hunterExams)},
        {"わなpopup", explains(TutorialPopup::traps)},
        {"てんちょーpopup", explains(TutorialPopup::dogBonus)},
        {"ハンター組合popup", explains(TutorialPopup::hunterGuild)},
        {"エクストラオーダーpopup", explains(TutorialPopup::extraOrders)},
        {"会心の出来popup", explains(TutorialPopup::doubleDish)},
        {"シェフ試験popup", explains(TutorialPopup::chefExams)},
        {"バックアップ", explains(TutorialPopup::backup)},
        {"バックアップ報酬", explains(TutorialPopup::backupReward)},
    });
}

}  // namespace dov
