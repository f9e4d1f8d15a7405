/*
 * Runs a trader's visit to the home. A tap leads to the introduction or to the offer. An answer of
 * true, the end of the visit's time or the event for given foods makes the trader leave, and each
 * of these ends in moveOut.
 */
#include "game/event/screens/traders/HomeExchangeChara.h"

#include "engine/scene/Director.h"
#include "game/core/Events.h"
#include "game/dog/FeverManager.h"
#include "game/event/TraderVisit.h"
#include "game/home/screens/LeaveHome.h"
#include "game/ui/ExplainOnce.h"

namespace dov {
namespace {

constexpr float walkSeconds = 5;

}  // namespace

bool HomeExchangeChara::init(const Role& own) {
    if (!SACBase::init(own.animation, own.places)) return false;
    role = own;
    on(events::secTick, [this] { checkleftTime(); });
    if (role.foodsGiven) on(*role.foodsGiven, [this] { dismissAnimation(); });
    return true;
}

void HomeExchangeChara::onTouchEnded(const Touch&) {
    if (!isTapped || !getIsEnable() || isPopupOpen) return;
    if (FeverManager::getInstance()->getIsFever() || director().isInTransition()) return;
    if (takeLesson(role.lesson)) return leaveHome(role.introduction, 0.2f);
    showPopup();
}

void HomeExchangeChara::showPopup() {
    isPopupOpen = true;
    const ref<YesNoPopup> popup = role.offer();
    // The flag is cleared for both answers, so after false the trader can be tapped again and the
    // time check resumes.
    popup->setAnswer(whileAlive(this, [this](bool isVisitOver) {
        isPopupOpen = false;
        if (isVisitOver) moveOut();
    }));
    popup->show();
}

void HomeExchangeChara::checkleftTime() {
    // Don't end the visit of a trader who is already leaving: that would delete the foods that were given.
    const bool isLeaving = !getIsEnable();
    if (isLeaving || isPopupOpen || !role.visit->isTimeUp()) return;
    role.visit->updateNextAppearTime();
    moveOut();
}

void HomeExchangeChara::dismissAnimation() {
    // Disabled before the animation and not only in moveOut, so that no tap or time check gets
    // through during the celebration.
    setIsEnable(false);
    playSection("happy", [this] { moveOut(); });
}

void HomeExchangeChara::moveOut() {
    setIsEnable(false);
    setFlippedX(true);
    playSection("walk", true);
    // With a visible width of 640, the trader walks 320 in 5 seconds and is then removed.
    run(sequence(moveBy(walkSeconds, {director().visibleSize().width / 2, 0}), removeSelf()));
}

}  // namespace dov
