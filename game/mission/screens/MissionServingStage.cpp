/*
 * Animates the serving of an order. Dog and chef come in from the left together, the chef's
 * serving leads to the cheer, and the end of the client's cheer leads to finishServing. Each step
 * is started by the callback of the one before, while a time limit runs beside them and ends in
 * the same method. serve needs a successful init, because it uses the balloon, and later the
 * client, without a check.
 */
#include "game/mission/screens/MissionServingStage.h"

#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/mission/Mission.h"
#include "game/mission/screens/ClientBalloon.h"
#include "game/mission/screens/MissionClearStamp.h"
#include "game/ui/Kit.h"
#include "game/ui/characters/CharacterMain.h"
#include "game/ui/characters/CharacterMission.h"
#include "game/ui/characters/Dog.h"
#include "game/ui/effects/ConfettiLayer.h"

namespace dov {
namespace {

constexpr Vec2 clientAt{603, 106};
constexpr Vec2 balloonAt{518, 211};
constexpr Vec2 wishAt{179, 102};  // relative to the balloon
constexpr kit::TextLook wishLook{
    .size = 24, .align = Align::left, .valign = VAlign::center, .box = {240, 120}, .spacing = -2};
constexpr Vec2 dogArrivesAt{337, 131};
constexpr Vec2 chefArrivesAt{237, 101};
constexpr Vec2 stampAt{437, 350};
constexpr float confettiHeight = 400;

constexpr float entranceSeconds = 1.5f;
/// In seconds. Serving ends after this time even if an animation never finishes, because the page is locked
/// until then.
constexpr double timeLimit = 10;

}  // namespace

bool MissionServingStage::init(const MissionBase& order) {
    if (!Sprite::init("images/restaurant_mission_main_bg.png")) return false;
    client = kit::add(this, CharacterMain::create(order.getCharaId()), clientAt);
    balloon = kit::add(this, ClientBalloon::create(), balloonAt);
    // serve and cheer use both pointers untested, so a stage that lacks one of them must not come
    // into being.
    if (!client || !balloon) return false;
    client->setAnchor({0.5f, 0});
    kit::text(balloon, order.getDesc(), wishAt, wishLook);
    return true;
}

void MissionServingStage::serve(int dishId, std::function<void()> served) {
    whenServed = std::move(served);
    // The callback is stored and the timer started before the figures are made. The early return
    // below can thus report the end at once, and the timer later finds nothing left to call.
    timers().once("timeLimit", timeLimit, [this] { finishServing(); });
    balloon->stopAllActions();
    // The wish is a child of the balloon and fades with it only if the opacity is passed on.
    balloon->cascadeOpacityToAll();
    balloon->run(fadeOut(0.3f));

    const ref<Dog> runner = Dog::create(false);
    const ref<CharacterMission> chef = CharacterMission::create(dishId);
    if (!runner || !chef) return finishServing();
    dog = enter(runner, dogArrivesAt.y);
    // The distance is counted from the place where enter put the dog. A dog 100 wide starts at x =
    // -50 and has to run 337 + 50 = 387.
    runner->runAnimation([this] { dog->playSection("wait", true); }, entranceSeconds,
                         dogArrivesAt.x - dog->position().x);
    enter(chef, chefArrivesAt.y)->playSection("walk", true);
    // The lambda is kept by an action of the chef, so it holds a plain pointer; a ref would make
    // the chef own itself as long as the action lasts.
    const auto liftTheLid = [this, waiter = chef.get()] { waiter->startServeAnimation([this] { cheer(); }); };
    chef->run(sequence(moveTo(entranceSeconds, chefArrivesAt), call(liftTheLid)));
}

/// Adds a figure just beyond the left edge, facing the room.
SACBase* MissionServingStage::enter(const ref<SACBase>& figure, float y) {
    figure->setAnchor({0.5f, 0});
    figure->setFlippedX(true);
    // With the anchor in the middle, half the width to the left is just enough: a figure 100 wide
    // covers x from -100 to 0.
    return kit::add(this, figure, {-figure->size().width / 2, y});
}

void MissionServingStage::cheer() {
    dog->playSection("drill", false);
    // Only the client's animation ends the serving; nobody waits for the dog's.
    client->playSection("happy", [this] { finishServing(); });
}

void MissionServingStage::finishServing() {
    // The member is emptied before the call. Whichever comes second, the time limit or the end of
    // the animation, finds an empty function and does nothing.
    if (const auto served = std::exchange(whenServed, {})) served();
}

void MissionServingStage::showClearStamp() {
    if (Stamp* const stamp = kit::add(this, MissionClearStamp::create(), stampAt)) stamp->startAnimation();
    // The middle lies 400 / 2 = 200 below the upper edge, so the area of the confetti reaches just
    // up to that edge. It is thrown even if the stamp could not be made.
    ConfettiLayer::throwOn(*this, {size().width / 2, size().height - confettiHeight / 2},
                           Size{director().visibleSize().width, confettiHeight});
}

}  // namespace dov
