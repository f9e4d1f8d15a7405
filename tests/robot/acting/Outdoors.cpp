/*
 * Carries out the operations away from home: hunts, refilling hunt points, traps and the hunter's
 * exam. Hunts and exams go through `playUntil`, which leaves the starting scene and then reacts to
 * whatever is on the screen until the awaited scene runs. It hands a chase over to `chase`, which
 * taps faster and returns when the chase is finished. The other operations wait for a change in
 * the game's data.
 */
#include <map>

#include "engine/base/Format.h"
#include "engine/widget/MenuItem.h"
#include "game/chase/Arena.h"
#include "game/chase/screens/ChaseObject.h"
#include "game/chase/screens/ChaseStageLayer.h"
#include "game/chase/screens/DogGame.h"
#include "game/core/UserData.h"
#include "game/home/screens/buildings/HomeArenaSprite.h"
#include "game/home/screens/buildings/HomeTrapSprite.h"
#include "game/hunt/screens/HuntTextBox.h"
#include "game/trap/TrapManager.h"
#include "tests/robot/acting/Acts.h"
#include "tests/robot/acting/Screen.h"
#include "tests/robot/acting/Ways.h"
#include "tests/support/Chasing.h"

namespace dov::autoplay {
namespace {

using namespace screen;
using State = ChaseStageLayer::GAME_STATE;

constexpr Vec2 scenery{426, 700};
constexpr Vec2 trapPlace{426, 820};
constexpr double rhythm = 0.25;
constexpr double longestOuting = 300;

/// Taps as fast as a good player: around rocks and holes, and over what can be picked up.
void chase(ChaseStageLayer& field) {
    constexpr double pauseBetweenTaps = 0.13;
    std::map<std::pair<int, int>, int> worth;  // by lane and row
    // The field is read once, before the first step, so the map is not updated when a thing is
    // picked up.
    for (const ChaseObject* thing : all<ChaseObject>()) {
        const auto [lane, row] = thing->getPositionInGrid();
        // An obstacle counts -1, an item 1, anything else 0. Cells without a thing also give 0,
        // because the map creates missing entries with that value.
        worth[{lane, row}] = thing->isObstacle() ? -1 : thing->isItem();
    }
    for (double time = 0; field.getState() != State::finished; time += pauseBetweenTaps) {
        if (time > longestOuting) throw Stuck("the chase does not end");
        const auto [lane, row] = field.getChara()->getPositionInGrid();
        // Looks at the next row, one lane to each side, and stays within the field at its edges.
        // In lane 0 of 3, left means lane 0 again and right means lane 1.
        const int left = worth[{std::max(lane - 1, 0), row + 1}];
        const int right = worth[{std::min(lane + 1, field.getLineNum() - 1), row + 1}];
        // Taps only when the character is ready for a step. A tie goes to the right: 0 against 0
        // steps right, 1 against 0 steps left, 0 against -1 steps left.
        if (field.getState() == State::ready) robot::tap(left > right ? stepLeft : stepRight);
        robot::wait(pauseBetweenTaps);
    }
}

/// The two answer buttons of the hunt's question, left and right; empty if there is no question.
std::vector<Node*> answersOfTheHunt() {
    std::vector<Node*> buttons;
    if (HuntTextBox* const box = frontmost<HuntTextBox>()) {
        box->forEachBelow([&](Node& part) {
            if (dynamic_cast<MenuItem*>(&part)) buttons.push_back(&part);
        });
    }
    return buttons;
}

/// Plays everything that follows, until `scene` runs again.
void playUntil(const std::string& scene, bool withChase) {
    // The starting scene may be the awaited one, as with the exam. Without this wait the loop
    // would end before anything began.
    await("the start", [&] { return robot::scene() != scene; });
    for (double time = 0; robot::scene() != scene; time += rhythm) {
        if (time > longestOuting) throw Stuck("the screen takes no input");
        // `answer` already takes a step when it returns true, so nothing else is touched in that
        // round.
        if (!director().isInTransition() && !ways::answer()) {
            const ref<ChaseStageLayer> field = frontmost<ChaseStageLayer>();
            if (field && field->getState() == State::ready) {
                // Blocks until the chase is finished. That time has its own limit and doesn't
                // count towards the one of this loop.
                chase(*field);
            } else if (const std::vector<Node*> buttons = answersOfTheHunt(); !buttons.empty()) {
                // The right button leads to the chase, the left one goes without.
                tapMiddle(withChase ? buttons.back() : buttons.front());
            } else {
                robot::tap(scenery);
            }
        }
        robot::wait(rhythm);
    }
    ways::settle();
}

void goToTheTrap() {
    ways::goTo("TrapHomeScene", [] { tapMiddle(frontmost<HomeTrapSprite>()); });
}

}  // namespace

void perform(Hunt operation) {
    ways::goTo("MapScene", [] { press("home_btn_hunt.png"); });
    const std::string icon = format("illust_bg_hunt_map_icon_%d.png", operation.place);
    pick(icon, [&] { return partOf(director().runningScene(), icon); });
    press("出発");
    playUntil("HomeScene", operation.withChase);
}

void perform(DrinkRedcow) {
    ways::goHome();
    if (UserData::getInstance()->getHuntPoint() > 0) return;  // one was refilled on the way
    // Without hunt points, this button brings up the offer to refill them, not the map.
    press("home_btn_hunt.png");
    press("レッドカウで1回復");
    press("回復する");
    await("the hunt point", [] { return UserData::getInstance()->getHuntPoint() > 0; });
    ways::settle();
}

void perform(CheckTrap) {
    goToTheTrap();
    robot::tap(trapPlace);
    // The term counts as passed until the trap has been checked, so its end proves that the tap
    // worked.
    await("what is in the trap", [] { return !TrapManager::didPassedTrapTerm(); }, 30);
    // This condition also acts: each check answers one popup or talk, and the text is looked for
    // only when nothing was left to answer.
    await("the trap to be set again", [] { return !ways::answer() && sees("次回チェック"); }, 30);
    ways::settle();
}

void perform(SetTrap operation) {
    const std::string name = TrapManager::getInstance()->getTrap(operation.id)->getName();
    goToTheTrap();
    press("罠を変更");
    pick(name, [&] { return partOf(director().runningScene(), name); });
    await("the new trap", [&] { return TrapManager::getCurrentTrapId() == operation.id; });
    ways::settle();
}

void perform(TakeHunterExam operation) {
    ways::goTo("ArenaScene", [] { tapMiddle(frontmost<HomeArenaSprite>()); });
    pick(operation.exam->getName(),
         [&] { return partOf(director().runningScene(), operation.exam->getName()); });
    press("出発");
    // Returns as soon as the arena runs again, whether or not the exam was passed.
    playUntil("ArenaScene", true);
}

}  // namespace dov::autoplay
