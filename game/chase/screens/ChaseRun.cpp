/*
 * Runs a chase by joining two sources of progress: a timer that calls moveTarget, which lets the
 * target's lead grow and the time run down, and the field's huntGameProceed event, which calls
 * proceedGame for each step of the dog. Both work on the same race object, and the first to reach
 * its end calls stop and then its callback.
 */
#include "game/chase/screens/ChaseRun.h"

#include "engine/base/Format.h"
#include "engine/scene/Timers.h"
#include "game/chase/Events.h"
#include "game/chase/screens/ChaseStageLayer.h"
#include "game/chase/screens/DogGame.h"
#include "game/chase/screens/HuntGameChaseHeader.h"
#include "game/chase/screens/HuntGameChaseTimer.h"
#include "game/chase/screens/HuntGameStartCountdown.h"

namespace dov {
namespace {

using GAME_STATE = ChaseStageLayer::GAME_STATE;

// The target's first row, its row after the countdown, the row whose position is added to its own when it
// escapes, and its lane from the end of the countdown on
constexpr float firstRow = 2;
constexpr float headStartRow = 15;
constexpr float escapeRows = 10;
constexpr float targetLane = 0.5f;

constexpr const char* tickTimer = "moveTarget";

}  // namespace

bool ChaseRun::init(const Stage& stage, const Setup& setup) {
    if (!Layer::init()) return false;
    // The header and the clock are created from the race's values, so the race must be set up
    // first.
    race = ChaseRace(stage, setup.member != HuntEventManager::solo);
    const auto newField = ChaseStageLayer::create(stage, setup.stageType, setup.member, setup.foodIds);
    const auto newHeader = HuntGameChaseHeader::create(setup.targetId, race.getDistance());
    const auto newTimer = HuntGameChaseTimer::create(race.getSecondsLeft());
    const auto animal = Sprite::create(format("images/illust_hunttarget_back_%d.png", setup.targetId));
    if (!newField || !newHeader || !newTimer || !animal) return false;
    addChild(field = newField);
    addChild(header = newHeader);
    addChild(timer = newTimer);
    target = animal;
    target->setAnchor({0.5f, 0.2f});
    field->addObject(target, 0, firstRow);
    on(events::huntGameProceed, [this] { proceedGame(); });
    return true;
}

void ChaseRun::startGame() {
    const ref<HuntGameStartCountdown> countdown = HuntGameStartCountdown::create();
    addChild(countdown);
    countdown->startCountdown([this] {
        // If stop was called during the countdown, setting the field to ready here would start a
        // chase that has already ended.
        if (field->getState() == GAME_STATE::finished) return;
        field->setState(GAME_STATE::ready);
        timers().every(tickTimer, ChaseRace::tickSeconds, [this] { moveTarget(); });
    });
    target->run(sequence(delay(0.5f), moveTo(1.5f, field->convertPositionFromGrid(0, headStartRow))));
}

void ChaseRun::stop() {
    field->setState(GAME_STATE::finished);
    timers().cancel(tickTimer);
}

void ChaseRun::showEscape() {
    target->run(moveBy(1, field->convertPositionFromGrid(0, escapeRows)));
    header->runaway();
}

void ChaseRun::moveTarget() {
    const bool hasTime = race.tick();
    const auto dogRow = static_cast<float>(field->getChara()->getPositionInGrid().y);
    // The row is absolute: with the dog in row 20 and a lead of 6 rows, the target goes to row 26.
    target->run(moveTo(0.05f, field->convertPositionFromGrid(targetLane, dogRow + race.getLeadInRows())));
    header->move(race.getDistance());
    if (hasTime) return timer->updateTime(race.getSecondsLeft());
    stop();
    if (onTimeOver) onTimeOver();
}

void ChaseRun::proceedGame() {
    // During a scene transition, the previous run's field can still send this event.
    const GAME_STATE state = field->getState();
    // A step under way when the time runs out also sends its event after the end; it must not
    // count any more.
    if (state == GAME_STATE::notStarted || state == GAME_STATE::finished) return;
    // After hitting an obstacle the field is stunned, not ready, so that step doesn't reduce the
    // lead.
    if (state == GAME_STATE::ready && !race.isCaught()) race.step();
    if (race.isCaught()) {
        // This comes before the callback so that no later tick can report the end of the time as
        // well.
        stop();
        if (onCaught) onCaught();
    }
    // `state` was read before stop, so the catching step gets here too, after onCaught.
    if (onStep) onStep();
}

}  // namespace dov
