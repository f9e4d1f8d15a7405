/*
 * Runs the chef through idling, sleeping and the fever that he starts. waiting chooses between
 * sleep and idling from the saved hunt points and rest level, and it is the way back from each
 * walk and from the fever. While a fever is enabled a balloon hangs on him, and its place depends
 * on state and direction, so it is placed again after each change of either. A tap on him then
 * announces the fever to the dog by events, asks FeverManager to start it and throws the bone.
 */
#include "game/dog/screens/HomeCharaSprite.h"

#include "engine/base/Format.h"
#include "engine/scene/Timers.h"
#include "game/app/SoundManager.h"
#include "game/core/Events.h"
#include "game/core/RandManager.h"
#include "game/core/UserData.h"
#include "game/dog/Events.h"
#include "game/dog/FeverManager.h"
#include "game/dog/screens/HomeFigure.h"
#include "game/progress/TutorialManager.h"
#include "game/ui/Kit.h"
#include "game/ui/ModalLayer.h"

namespace dov {
namespace {

constexpr std::array<Vec2, 2> chefSpots{{{266, 358}, {306, 358}}};
constexpr Vec2 sleepingPlace{286, 358};
constexpr Vec2 throwingHand{181, 176};

constexpr char chefIdleTimer[] = "ChangeRandAnimationChara";
constexpr char bonePicture[] = "images/home_icon_bone_gold.png";

}  // namespace

bool HomeCharaSprite::init(bool costume) {
    if (!Character::init(costume)) return false;
    setAnchor({0.5f, 0});
    setFlippedX(true);
    swallowTouches(*this);
    on(events::feverFinish, [this] { waiting(); });
    on(events::feverEnabled, [this] { setFeverStandBy(); });
    // Only a sleeping chef has to react. For an idling one, waiting would break off the current
    // animation and restart the timer.
    on(events::huntPointIncrease, [this] {
        if (state == State::sleeping) waiting();
    });
    return true;
}

void HomeCharaSprite::onEnter() {
    Character::onEnter();
    // The fever's animations must go on, so idling isn't started over them. The feverFinish event
    // leads back to it.
    if (state == State::fever) return;  // returning from a scene that covered the home
    checkFever();
    waiting();
}

void HomeCharaSprite::setFlippedX(bool flipped) {
    Character::setFlippedX(flipped);
    placeBalloon();
}

/// The balloon is part of the touch area, because a tap on its bone must not reach the restaurant's door
/// behind it.
bool HomeCharaSprite::onTouchBegan(const Touch& touch) {
    // The balloon is a child of the chef, so the touch is converted to his coordinates and not to
    // those of his parent.
    isTapped = Character::onTouchBegan(touch) || (balloon && balloon->bounds().contains(touch.in(*this)));
    return isTapped;
}

void HomeCharaSprite::onTouchEnded(const Touch&) {
    if (!isTapped || state == State::fever) return;
    const FeverManager& fever = *FeverManager::getInstance();
    if (TutorialManager::didFinishTutorial() && fever.isFeverTimePast() && !fever.getIsFever()) {
        // The dog's sprite withdraws this permission while it is fetching, since it must be at
        // home to run after the bone.
        if (fever.getCanStartFever()) return startFever();
        return homeFigure::say(*this, "images/home_alert_label_stop.png");  // the dog is out
    }
    if (state == State::normal) playSection("tap", [this] { playSection("wait", true); });
}

// Idling

void HomeCharaSprite::waiting() {
    const UserData& player = *UserData::getInstance();
    // Without a rest level the chef keeps idling even at 0 hunt points.
    if (player.getHuntPoint() == 0 && player.getRestLevel() > 0) {
        sleep(player.getRestLevel());
    } else {
        state = State::normal;
        playSection("wait", true);
        timers().once(chefIdleTimer, RandManager::getInstance()->generate(5.f, 10.f),
                      [this] { changeAnimRandomly(); });
    }
    // This follows the choice of the state, because the balloon hangs elsewhere over a sleeping
    // chef.
    placeBalloon();
}

void HomeCharaSprite::changeAnimRandomly() {
    if (RandManager::getInstance()->generate(0, 100) % 2 == 0)
        return homeFigure::stroll(*this, chefSpots, 0.73f, [this] { waiting(); });
    setFlippedX(!isFlippedX());
    waiting();
}

void HomeCharaSprite::sleep(int restLevel) {
    state = State::sleeping;
    // A timer left over from idling would make him walk or turn in his sleep.
    timers().cancel(chefIdleTimer);
    // The place is the middle between the two spots: 286 lies halfway from 266 to 306.
    setPosition(sleepingPlace);
    playSection(format("sleep%d", restLevel), true);
}

// The fever

void HomeCharaSprite::checkFever() {
    if (TutorialManager::didFinishTutorial() && FeverManager::getInstance()->isFeverEnabled())
        setFeverStandBy();
}

void HomeCharaSprite::setFeverStandBy() {
    // The event and each entry into the home may both ask for the balloon, and the pointer makes
    // sure that there is only one.
    if (balloon) return;
    balloon = kit::picture(this, "images/home_character_popup.png", {});
    kit::picture(balloon, bonePicture, balloon->size().center(), 0.9f)->setRotation(45);
    placeBalloon();
}

void HomeCharaSprite::placeBalloon() {
    if (!balloon) return;
    balloon->setPosition(getBalloonPosition(
        state == State::sleeping ? format("popup_sleep%d", UserData::getInstance()->getRestLevel())
                                 : "popup"));
    balloon->setFlippedX(!isFlippedX());
}

void HomeCharaSprite::startFever() {
    state = State::fever;
    setFlippedX(true);
    timers().cancel(chefIdleTimer);
    stopAllActions();
    SoundManager::pauseBGM();
    // The pointer is cleared together with the removal, so that placeBalloon doesn't use a removed
    // node and setFeverStandBy can make a new balloon.
    if (balloon) std::exchange(balloon, nullptr)->removeFromParent();
    // The dog gets excited before it is known whether the fever can start. If startFever then
    // refuses, feverCalledOff lets the dog settle.
    events::feverPreStart.send();
    SoundManager::playSEBoneApeal(false);
    playSection("getbone", [this] {
        if (FeverManager::getInstance()->startFever()) return throwBone();
        events::feverCalledOff.send();  // nothing was stored, so the player keeps the golden bone
        // The balloon was removed at the start, so it has to be offered again if the fever is
        // still enabled.
        checkFever();
        waiting();
    });
}

void HomeCharaSprite::throwBone() {
    constexpr float flight = 0.5f;
    SoundManager::playSEBoneThrow(false);
    playSection("throwbone", [this] { playSection("jump", true); });
    Sprite* const bone = kit::picture(this, bonePicture, throwingHand);
    // The bone stays hidden for 0.18 seconds of the throwing animation. Then it flies 800 to the
    // side in half a second and turns twice.
    bone->setVisible(false);
    bone->run(sequence(delay(0.18f), appear(),
                       together(jumpBy(flight, {800, 100}, 300, 1), rotateBy(flight, 720)), removeSelf()));
}

}  // namespace dov
