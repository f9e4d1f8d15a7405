/*
 * Runs the dog as a state machine whose steps follow one another through the callbacks of
 * animations. Idling repeats itself by a timer, a tap starts the run for a bonus, and the run ends
 * in a rest that the event of each second checks. The chef's sprite drives the fever through
 * events: excitement first, then either the run off screen or a return to what the save says.
 * FeverManager's permission to start a fever is withdrawn while the dog is away, and it must be
 * given back on each way home.
 */
#include "game/dog/screens/DogSprite.h"

#include "engine/scene/Timers.h"
#include "game/app/SoundManager.h"
#include "game/core/DogPowerManager.h"
#include "game/core/Events.h"
#include "game/core/RandManager.h"
#include "game/dog/DogBonusManager.h"
#include "game/dog/Events.h"
#include "game/dog/FeverManager.h"
#include "game/dog/screens/DogRestGauge.h"
#include "game/dog/screens/HomeFigure.h"
#include "game/home/screens/HomeStorehouseOverflowPopup.h"
#include "game/progress/TutorialManager.h"
#include "game/restaurant/StorehouseManager.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr std::array<Vec2, 2> dogSpots{{{545, 307}, {605, 327}}};
constexpr Vec2 notePlace{30, 70};
constexpr float fetchDistance = 640;
constexpr float leapLength = 160;
constexpr int leapCount = 5;

constexpr char dogIdleTimer[] = "ChangeRandAnimation";

}  // namespace

bool DogSprite::init(bool costume) {
    const ref<DogRestGauge> gauge = DogRestGauge::create();
    // The gauge is created first because the rest of init, settle above all, uses it without a
    // check.
    if (!gauge || !Dog::init(costume)) return false;
    setAnchor({0.5f, 0});
    restGauge = kit::add(this, gauge, {size().width / 2, 0});

    FeverManager::getInstance()->setCanStartFever(true);  // the player may have left the home during a fetch
    on(events::secTick, [this] { updateLeftTimeGauge(); });
    on(events::feverPreStart, [this] { feverPreAnimation(); });
    on(events::feverCalledOff, [this] { settle(); });
    on(events::feverStart, [this] { startFever(); });
    on(events::feverFinish, [this] { finishFever(); });
    settle();
    return true;
}

// A full storehouse comes before an unfinished rest, so the dog sleeps without the gauge until
// settle runs again.
void DogSprite::settle() {
    if (StorehouseManager::isOverflow()) {
        state = State::storehouseFull;
        playSection("sleep", true);
    } else if (!DogBonusManager::getInstance()->canGetBonus()) {
        rest();
    } else {
        waiting();
    }
}

// Ends the movement, the idle timer and the gauge, but leaves the state to the caller. Without it,
// an idle walk or a gauge from the former state would go on during a fetch or a fever.
void DogSprite::dropEverything() {
    stopAllActions();
    timers().cancel(dogIdleTimer);
    restGauge->hideRecoverTimer();
}

// Idling

void DogSprite::waiting() {
    state = State::waiting;
    playSection("wait", true);
    // One round of idling: after 3 to 8 seconds a random animation plays, and its end calls
    // waiting again, which sets the next timer.
    timers().once(dogIdleTimer, RandManager::getInstance()->generate(3.f, 8.f),
                  [this] { changeAnimRandomly(); });
}

void DogSprite::changeAnimRandomly() {
    const auto done = [this] {
        // A tap or a fever may have changed the state during the animation, and then idling must
        // not begin again.
        if (state == State::waiting) waiting();
    };
    switch (RandManager::getInstance()->generate(0, 100) % 4) {
        case 0:
            return homeFigure::stroll(*this, dogSpots, 0.36f, done);
        case 1:
            return playSection("bark", done);
        case 2:
            return playSection("sitdown", done);
        default:
            return playSection("yawn", done);
    }
}

// Taps and rubs

bool DogSprite::onTouchBegan(const Touch& touch) {
    // Each touch starts as outside, so a finger that is put down on the dog also counts as one rub
    // with its first move there.
    isFingerOutside = true;
    isTapped = Dog::onTouchBegan(touch);
    return isTapped || state == State::resting;  // a rub may begin outside the dog
}

void DogSprite::onTouchMoved(const Touch& touch) {
    // The exchange stores where the finger is now and returns where it was before. Only the step
    // from outside to inside counts: the moves out, in, in, out, in make two rubs, and a finger
    // that stays on the dog makes no more.
    const bool wasOutside = std::exchange(isFingerOutside, !bounds().contains(touch.in(*parent())));
    if (!wasOutside || isFingerOutside || state != State::resting) return;
    SoundManager::playSE("sounds/7_se_close.mp3");
    showTiredIcon();
}

void DogSprite::onTouchEnded(const Touch&) {
    // A touch that began beside a resting dog was accepted only for rubbing, and must not act as a
    // tap.
    if (!isTapped) return;
    // The tutorial comes first: until it is finished, a tap only shows a hint, whatever the state
    // is.
    if (!TutorialManager::didFinishTutorial()) return showTutorialMessage();
    if (state == State::storehouseFull) return HomeStorehouseOverflowPopup::show();
    if (state == State::waiting && DogBonusManager::getInstance()->canGetBonus() &&
        !FeverManager::getInstance()->getIsFever())
        moveToGetBonus();
}

/// The message points to the next step of the tutorial.
void DogSprite::showTutorialMessage() {
    // The steps are compared in ascending order. Each step up to goingHunting gives the hunting
    // hint, later ones up to firstDishCollected the cooking hint, and the rest the mission hint.
    const int step = TutorialManager::getCurrentTutorialStatus();
    SoundManager::playSEDogNormal(false);
    homeFigure::say(*this, step <= TutorialManager::goingHunting ? "images/tutorial_home_dog_label_hunt.png"
                           : step <= TutorialManager::firstDishCollected
                               ? "images/tutorial_home_dog_label_cooking.png"
                               : "images/tutorial_home_dog_label_mission.png");
}

// Fetching and resting

void DogSprite::moveToGetBonus() {
    state = State::fetching;
    // The chef asks for this permission before he throws the bone, so no fever can begin until
    // showFetcingBonusAlert gives it back.
    FeverManager::getInstance()->setCanStartFever(false);
    dropEverything();
    SoundManager::playSEDogNormal(false);

    // The power shortens the whole trip in proportion. At 0 the dog searches for 1 second and runs
    // 1.25 seconds each way, 3.5 in all. At 20 it is 0.8 and twice 1.0, so 2.8 in all.
    const float searching = (100.f - DogPowerManager::getCurrentPowerupNum(DogPowerManager::moveSpeed)) / 100;
    const float running = searching * 1.25f;
    const auto runBack = [this, running] {
        setFlippedX(false);
        // The same distance with the opposite sign brings the dog back to where it set out.
        runAnimation([this] { showFetcingBonusAlert(); }, running, -fetchDistance);
    };
    setFlippedX(true);
    runAnimation([this, searching, runBack] { run(sequence(delay(searching), call(runBack))); }, running,
                 fetchDistance);
}

void DogSprite::showFetcingBonusAlert() {
    FeverManager::getInstance()->setCanStartFever(true);
    const HomeItemId item = DogBonusManager::getInstance()->fetch();
    if (item.num == 0) return settle();  // nothing was stored, so no new rest has begun
    // This state bridges the bark and the lying down: taps and rubs have no effect in it, and the
    // gauge appears only with rest.
    state = State::fetched;
    SoundManager::playSEDogHappy(false);
    events::dogPickupItem.send(item);
    playSection("bark", [this] { playSection("sleepdown", [this] { rest(); }); });
}

void DogSprite::rest() {
    state = State::resting;
    playSection("sleep", true);
    restGauge->showRecoverTimer();
}

void DogSprite::updateLeftTimeGauge() {
    if (state != State::resting) return;
    DogBonusManager& bonus = *DogBonusManager::getInstance();
    // The rubs are applied before the question whether the rest is over, so that they can end it
    // in this same second.
    bonus.applyTapBonus();
    if (!bonus.canGetBonus()) return restGauge->refresh();
    restGauge->hideRecoverTimer();
    SoundManager::playSEDogNormal(false);
    waiting();
}

void DogSprite::showTiredIcon() {
    SoundManager::playSEDogSad(false);
    // Rubs are only counted here. The next tick in updateLeftTimeGauge applies them, so the shown
    // seconds may drop a moment later.
    DogBonusManager::getInstance()->increaseTapCount();
    restGauge->showTimeLabel();

    const bool isOdd = RandManager::getInstance()->generate(0, 10) % 2 == 1;
    Sprite* const note = kit::picture(
        this, isOdd ? "images/home_dog_musicalnote_2.png" : "images/home_dog_musicalnote_1.png", notePlace);
    const Act sway =
        sequence(moveBy(0.25f, {10, 0}).ease(ease::sineInOut), moveBy(0.25f, {-10, 0}).ease(ease::sineInOut));
    note->run(sequence(together(sway.repeat(3), moveBy(1, {0, 80}), fadeOut(1)), removeSelf()));
}

// The fever

void DogSprite::feverPreAnimation() {
    // Whatever the dog was doing ends here, a rest included. startFever goes on only from this
    // state, and feverCalledOff leaves it through settle.
    state = State::feverExcited;
    dropEverything();
    setFlippedX(false);
    playSection("surprized", true);

    Sprite* const shout =
        kit::picture(this, "images/home_label_fever.png", {size().width / 2, size().height}, 0.2f);
    shout->setOpacity(0);
    shout->run(sequence(together(scaleTo(0.8f, 1).ease(ease::elasticInOut(0.5f)), fadeIn(0.4f)), delay(0.5f),
                        fadeOut(0.4f), removeSelf()));
}

void DogSprite::startFever() {
    if (state != State::feverExcited) return;  // the event also says that the next fever was scheduled
    state = State::feverAway;
    FeverManager::getInstance()->setCanStartFever(false);  // the sparrow may bring another bone meanwhile
    SoundManager::playSEDogNormal(false);
    playSection("run", true);
    // The foods are thrown only when the last leap is over and the dog has left.
    leap(1, [] { FeverManager::getInstance()->startThrowFoods(); });
}

void DogSprite::finishFever() {
    DogBonusManager::getInstance()->enableBonus();
    const auto rejoice = [this] {
        // The dog counts as waiting from the start of the bark, so a tap may already send it off.
        // That is why the state is tested again when the bark ends.
        state = State::waiting;
        FeverManager::getInstance()->setCanStartFever(true);
        SoundManager::playSEDogHappy(false);
        playSection("bark", [this] {
            if (state == State::waiting) waiting();
        });
    };
    // The leaps back cover the same distance as those away, so the dog lands on its old place
    // before it rejoices.
    if (state == State::feverAway) return leap(-1, rejoice);
    // The player came home in the middle of the fever, so this new sprite never ran off.
    dropEverything();
    rejoice();
}

// The direction is 1 for right and -1 for left. Five leaps of 160 cover 800 in 1.25 seconds, with
// a step sound after each, and then arrived is called once.
void DogSprite::leap(float direction, std::function<void()> arrived) {
    setFlippedX(direction > 0);
    const Act jump = sequence(jumpBy(0.25f, {direction * leapLength, 0}, 40, 1).ease(ease::sineInOut),
                              call([] { SoundManager::playSEDogStep(false); }));
    run(sequence(jump.repeat(leapCount), call(std::move(arrived))));
}

}  // namespace dov
