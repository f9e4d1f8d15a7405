/*
 * Brings the robot from any scene to another and clears away what opens by itself. `answer` takes
 * a single step, `settle` repeats it until the screen stays quiet, and `goHome` and `goTo`
 * alternate settling with moves. `isBusy` covers moments when there may be nothing to answer but
 * the game isn't ready for input either. Each loop has a limit and ends in `Stuck`.
 */
#include "tests/robot/acting/Ways.h"

#include <algorithm>

#include "game/app/BackkeyManager.h"
#include "game/app/screens/StatusHeader.h"
#include "game/core/UserData.h"
#include "game/progress/FinalGoalManager.h"
#include "game/progress/LevelStopBonusManager.h"
#include "game/progress/UnlockManager.h"
#include "game/progress/screens/goals/FinalGoalPopup.h"
#include "game/progress/screens/goals/UnlockEffectLayer.h"
#include "game/ui/talk/TalkBaseScene.h"
#include "tests/robot/acting/Screen.h"

namespace dov::autoplay::ways {
namespace {

using namespace screen;

constexpr Vec2 textBox{426, 200};
constexpr double rhythm = 0.25;
/// The robot goes on after this time without a new popup or talk.
constexpr double calm = 0.5;
constexpr double longestTalk = 180;

/// Buttons that lead on and cost nothing. A popup without one gets the back key.
const std::string answers[] = {"同意する",       "目標達成する", "GET",   "さっそく解体へ",
                               "解体をスキップ", "OK",           "とじる"};

// Waits with `press` and `await` and not with `settle`, because `settle` calls `answer`, which
// calls this.
void celebrate() {
    press("目標達成する");
    await("the celebration", [] { return sees("図鑑にサウンドが"); }, 60);
    robot::wait(2);
    press("OK");
    await("the home after the celebration", [] { return sees("チケットボーナスまで"); });
}

/// Whether a rank-up popup will open once the header's gauge has counted the experience.
bool isRankPending() {
    const UserData& player = *UserData::getInstance();
    // With 80 in the gauge, 30 still to be counted and 100 needed, a rank-up is due. Without a
    // header on the screen it isn't waited for, or `settle` would wait in vain.
    return !LevelStopBonusManager::isLevelStop() &&
           player.getExpInGage() + player.getExpTmp() >= player.getNeedExpInGage() &&
           frontmost<StatusHeader>();
}

bool isBusy() {
    return robot::scene().empty() || !BackkeyManager::getInstance()->isBaseLayerActive() || isRankPending() ||
           frontmost<UnlockEffectLayer>();
}

}  // namespace

bool answer() {
    if (director().isInTransition()) return false;
    if (frontmost<FinalGoalPopup>() && FinalGoalManager::didFinishAllTarget()) {
        celebrate();
    } else if (frontmost<PopupBaseLayer>()) {
        const std::vector<robot::Sight> texts = robot::texts();
        // Finds the first text on the screen that equals one of the answers; the order within
        // `answers` doesn't matter.
        const auto button = std::ranges::find_first_of(texts, answers, {}, &robot::Sight::text);
        const auto isOnPopup = [](const Node* node) {
            while (node && !dynamic_cast<const PopupBaseLayer*>(node)) node = node->parent();
            return node == frontmost<PopupBaseLayer>();
        };
        // The same word may stand on the scene behind the popup. Such a button is ignored and the
        // back key is used.
        if (button != texts.end() && isOnPopup(button->node)) {
            robot::tap(button->at);
        } else {
            robot::back();
        }
    } else if (frontmost<TalkBaseScene>()) {
        robot::tap(textBox);
    } else {
        return false;
    }
    return true;
}

void settle() {
    double quiet = 0;
    for (double waited = 0; quiet < calm; waited += rhythm) {
        if (waited > longestTalk) throw Stuck("the screen takes no input");
        // A step or a busy screen starts the count anew. With these values, two quiet rounds in a
        // row (0.25, then 0.5) are enough to stop.
        quiet = answer() || isBusy() ? 0 : quiet + rhythm;
        robot::wait(rhythm);
    }
}

void goHome() {
    constexpr int mostSteps = 30;
    for (int step = 0; step < mostSteps; ++step) {
        // A robot that is already at home with nothing open skips the settling, which would cost
        // at least half a second.
        if (step > 0 || robot::scene() != "HomeScene" || isBusy()) settle();
        if (robot::scene() == "HomeScene") return;
        // Only the title has this button; elsewhere the tap finds nothing and the back key leaves
        // the scene.
        if (!robot::tap("start_btn.png")) robot::back();
    }
    throw Stuck("there is no way home");
}

void goTo(const std::string& scene, const std::function<void()>& openDoor) {
    if (isBusy()) settle();
    // A figure may walk in front of a door, or a visitor's popup open in that moment.
    constexpr int tries = 4;
    for (int i = 0; i < tries && robot::scene() != scene; ++i) {
        // Each try starts from home, because the last one may have ended in a wrong scene.
        goHome();
        openDoor();
        settle();
    }
    if (robot::scene() != scene) throw Stuck("there is no way to " + scene);
}

}  // namespace dov::autoplay::ways
