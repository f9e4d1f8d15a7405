/*
 * Pairs lessons with tutorial popups and opens a popup when its lesson is due. explainOnce looks
 * the lesson up, lets takeLesson test and clear its flag in TutorialManager, and only then makes
 * the popup. A lesson without a popup can go through takeLesson directly.
 */
#include "game/ui/ExplainOnce.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "game/ui/TutorialPopup.h"

namespace dov {
namespace {

using Lesson = TutorialManager::TutorialStatus;

struct Explanation {
    Lesson lesson;
    TutorialPopup::TutorialPopupType popup;
};
// A lesson given to explainOnce needs a row here. The names don't always match: secondOrder opens
// buyAHuntItem, and emptyHomeFloor opens dogBonus.
constexpr Explanation explanations[] = {
    {Lesson::traps, TutorialPopup::traps},
    {Lesson::dogPowerups, TutorialPopup::dogPowerups},
    {Lesson::hunterExams, TutorialPopup::hunterExams},
    {Lesson::chase, TutorialPopup::chase},
    {Lesson::secondOrder, TutorialPopup::buyAHuntItem},
    {Lesson::emptyHomeFloor, TutorialPopup::dogBonus},
    {Lesson::cookwareLevels, TutorialPopup::cookwareLevels},
    {Lesson::trapLevels, TutorialPopup::trapLevels},
    {Lesson::huntItemLevels, TutorialPopup::huntItemLevels},
    {Lesson::hunterGuild, TutorialPopup::hunterGuild},
    {Lesson::allOrdersCleared, TutorialPopup::extraOrders},
    {Lesson::doubleDish, TutorialPopup::doubleDish},
    {Lesson::chefExams, TutorialPopup::chefExams},
    {Lesson::worldMode, TutorialPopup::worldMode},
    {Lesson::crossoverExams, TutorialPopup::crossoverExams},
    {Lesson::costumeShop, TutorialPopup::costumeShop},
    {Lesson::backup, TutorialPopup::backup},
    {Lesson::backupPopup, TutorialPopup::backupReward},
};

}  // namespace

bool takeLesson(Lesson lesson) {
    // A lesson that waits for a goal passes false to the check below, any other passes true.
    const bool fallback = !TutorialManager::waitsForGoal(lesson);
    if (!TutorialManager::shouldShowUnlockTutorial(lesson, fallback)) return false;
    TutorialManager::setUnlockTutorial(lesson, false);
    return true;
}

bool explainOnce(Lesson lesson, Node* layer, std::function<void()> closed) {
    const auto* const explanation = std::ranges::find(explanations, lesson, &Explanation::lesson);
    // This test comes before takeLesson, so a lesson without a row isn't marked as given by
    // mistake.
    if (explanation == std::end(explanations)) {
        log::error(format("Lesson %d has no tutorial popup", static_cast<int>(lesson)));
        return false;
    }
    // The lesson counts as given from here, before the popup opens and not when the player closes
    // it.
    if (!takeLesson(lesson)) return false;
    const ref<TutorialPopup> popup = TutorialPopup::create(explanation->popup);
    if (layer) {
        layer->addChild(popup);
        popup->showAnimation(std::move(closed));
    } else {
        popup->show(std::move(closed));
    }
    return true;
}

}  // namespace dov
