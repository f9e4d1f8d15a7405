/*
 * Draws one stove on the kitchen page and follows events that carry a Stove pointer. Starting a
 * dish puts a pan and a progress group on the stove, ticks refresh both, and completion removes
 * the group while the pan stays. Collecting hands the pan over to the page for its flight.
 * setCooking creates the progress group only after the pan exists, so code that finds progress set
 * may use pan.
 */
#include "game/restaurant/screens/kitchen/StoveSprite.h"

#include "engine/widget/Gauge.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/Events.h"
#include "game/core/Foods.h"
#include "game/progress/TutorialManager.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/Stove.h"
#include "game/restaurant/screens/kitchen/CookingVideo.h"
#include "game/restaurant/screens/kitchen/PanSprite.h"
#include "game/restaurant/screens/kitchen/SatisfyingCookingSprite.h"
#include "game/services/Events.h"
#include "game/shop/screens/DiaUseConfirmPopup.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

const char* const freeStove = "images/cooking_stove.png";
/// Pictures of the stand, by the stove's number modulo 3 (its place in the row).
const char* const stands[] = {"images/cooking_stand_right.png", "images/cooking_stand_left.png",
                              "images/cooking_stand_center.png"};
constexpr float panY = 10;
constexpr float panDrop = 20;
constexpr Vec2 gaugeRise{0, 6};  // from the middle of the gauge's frame
constexpr Vec2 cheerOffset{0, 200};

constexpr Vec2 storehouseTab{557, 61};
// Also the time for which clearCooking keeps the stove blocked, so the stove becomes free as the
// first dish lands.
constexpr float flightSeconds = 0.75f;
constexpr float secondDishDelay = 0.3f;

// The target is a point in the page's coordinates, so the node that runs this must be a child of
// the page. Jump and shrink run side by side, and the tab bounces once both have ended.
Act flyIntoStorehouse() {
    return sequence(together(jumpTo(flightSeconds, storehouseTab, 300, 1), scaleTo(flightSeconds, 0.2f)),
                    call([] { events::tabMenuBounceStorehouse.send(); }));
}

}  // namespace

bool StoveSprite::init(Stove& shown, Node& page) {
    if (!TouchableSprite::init(shown.getIsForExpand() ? "images/cooking_stove_expand.png" : freeStove))
        return false;
    stove = &shown;
    sky = &page;
    listen();
    // A dish that was already on the stove when the page opened appears in place, without the
    // drop.
    if (!stove->getIsEmpty()) setCooking(false);
    return true;
}

void StoveSprite::listen() {
    // Events go to the sprites of all stoves, so a handler wrapped in this runs only if the event
    // names the stove shown here.
    const auto ofThisStove = [this](auto act) {
        return [this, act](const Stove* changed) {
            if (changed == stove) act();
        };
    };
    on(events::cookFood, ofThisStove([this] { setCooking(true); }));
    on(events::satisfyingCooking, ofThisStove([this] { satisfyingCooking(); }));
    on(events::getCooking, ofThisStove([this] { clearCooking(); }));
    // updateCookingTime sends this event itself. The nested call finds progress already null and
    // returns, so the two don't call each other endlessly.
    on(events::completeCooking, ofThisStove([this] { updateCookingTime(); }));
    on(events::secTick, [this] { updateCookingTime(); });
    // The player may have watched the last available video for something else.
    on(events::rewardVideoFinished, [this] {
        // The button is a child of progress, so without a cooking dish there is nowhere to put it.
        if (progress) setShortcutButton();
    });
}

void StoveSprite::onTouchEnded(const Touch& touch) {
    TouchableSprite::onTouchEnded(touch);
    // hasDish also covers a finished dish and one that is still flying, so a tap counts as one on
    // a free stove only after the flight.
    if (!isTapped || hasDish) return;
    SoundManager::playSE("sounds/6_se_select.mp3");
    events::stoveTapped.send(stove);
}

// Cooking

void StoveSprite::setCooking(bool animated) {
    satisfying = false;
    hasDish = true;
    setShouldGrayOut(false);
    // Stove 4 gives 4 % 3 = 1, the left stand.
    setPicture(stands[stove->getStoveId() % 3]);

    const float middle = size().width / 2;
    const ref<Cooking> dish = stove->getCooking();
    pan = kit::add(this, PanSprite::create(dish->getFoods().getId(), [this] { stove->cleanUp(); }),
                   {middle, panY});
    // Without a pan, progress stays null and later ticks do nothing.
    if (!pan) return;
    pan->setAnchor({0.5f, 0});

    // Sits at the origin, so its children use this sprite's coordinates, and removing this one
    // node clears the gauge, the time and the button.
    progress = kit::add(this, Node::create(), {});
    Sprite* const frame =
        kit::picture(progress, "images/cooking_gauge_bg.png", {middle, pan->bounds().top()});
    gauge = kit::add(frame, Gauge::create("images/cooking_gauge.png"), frame->size().center() + gaugeRise);
    timeLabel = kit::text(frame, "", frame->size().center() + gaugeRise, 20, colors::white);
    const Act up = moveBy(1.3f, {0, 10});
    frame->run(sequence(up, up.reversed()).forever());
    setShortcutButton();
    if (animated) {
        // Starts at 10 + 20 = 30 and falls by 20, so the bounce ends at panY, where the pan stands
        // without animation.
        pan->setPosition(middle, panY + panDrop);
        pan->run(moveBy(0.3f, {0, -panDrop}).ease(ease::bounceOut));
    }
    // Fills in the empty label and the gauge now instead of at the next tick, and finishes the
    // display if the dish is already done.
    updateCookingTime();
}

// Runs on ticks, on completion and after the shortcut popup. It takes the state from the dish, so
// extra calls do no harm; once progress is gone they end at the first check.
void StoveSprite::updateCookingTime() {
    const ref<Cooking> dish = progress ? stove->getCooking() : nullptr;
    if (!dish) return;
    if (dish->finishedCooking()) {
        // Has to come before the event is sent, because the handler of that event calls this
        // method again.
        removeProgress();
        pan->finishCooking();
        pan->smokeAnimation();
        events::completeCooking.send(stove);
        return;
    }
    // The casts keep the division from being done in integers. With a cooking time of 600 and 150
    // left, the result is 100 * (1 - 0.25) = 75.
    const int64_t left = dish->getLeftTime();
    const float percent =
        100 * (1 - static_cast<float>(left) / static_cast<float>(dish->getFoods().getCookingTime()));
    timeLabel->setText(CountdownLabel::textOf(left, CountdownLabel::hours));
    if (gauge) gauge->setPercent(percent);
    pan->setPercentage(percent);
}

// Also works when nothing is cooking. The three other pointers belong to children of progress and
// must be cleared with it, or they would dangle.
void StoveSprite::removeProgress() {
    if (progress) std::exchange(progress, nullptr)->removeFromParent();
    gauge = nullptr;
    timeLabel = nullptr;
    shortcutButton = nullptr;
}

// Finishing a dish at once

bool StoveSprite::isVideoOffered() const {
    const ref<Cooking> dish = stove->getCooking();
    return dish && dish->canShortcutByAd() && TutorialManager::didFinishTutorial();
}

// Replaces the old button, since its picture and its tap handler depend on whether a video is
// offered at this moment.
void StoveSprite::setShortcutButton() {
    if (shortcutButton) shortcutButton->removeFromParent();
    const bool showsVideo = isVideoOffered();
    const kit::ButtonLook look =
        showsVideo ? kit::plain("images/cooking_btn_time_shortcut_movie.png", 18, colors::white, {12, 0})
                   : kit::plain("images/cooking_btn_time_shortcut.png", 18, colors::white);
    const auto tapped = [this, showsVideo] {
        // The offer may have lapsed since the button was drawn, so it is checked again. If it has,
        // the tap leads to the popup for paying with dia.
        if (showsVideo && isVideoOffered()) return CookingVideo::getInstance()->offerFor(*stove);
        showShortcutPopup();
    };
    shortcutButton =
        kit::button(progress, look.repeating(), LocalizedString("stove_sprite_comp", "すぐに完成"),
                    {size().width / 2, 0}, tapped);
}

void StoveSprite::showShortcutPopup() {
    // The popup's callback holds its own reference, so the payment applies to this dish even if
    // the stove has moved on.
    const ref<Cooking> dish = stove->getCooking();
    const DiaUseConfirmPopup::Question question{
        dish->getShortcutTimePrice(), LocalizedString("stove_sprite_shortcut_title", "料理を今すぐ完成！"),
        LocalizedString("stove_sprite_shortcut_body", "で料理を完成させるワン？"), "dish_instant",
        "dish_instant"};
    // If the dish is done by then, quickComplete returns false and the player pays nothing.
    DiaUseConfirmPopup::create(
        question, [dish] { return dish->quickComplete(); },
        whileAlive(this, [this](bool) { updateCookingTime(); }))
        ->show();
}

// Collecting

void StoveSprite::satisfyingCooking() {
    // clearCooking reads this flag, so the event has to arrive before the dish is collected for a
    // second dish to fly.
    satisfying = true;
    if (auto* const cheer = kit::add(parent(), SatisfyingCookingSprite::create(), position() + cheerOffset))
        cheer->startAnimation();
}

void StoveSprite::clearCooking() {
    removeProgress();
    setPicture(freeStove);
    // Taps stay blocked during the flight although the picture already shows a free stove.
    run(sequence(delay(flightSeconds), call([this] {
                     hasDish = false;
                     setShouldGrayOut(true);
                 })));
    // Keeps the pan alive while it changes its parent, and frees the member for the next dish.
    const ref<PanSprite> dish = std::exchange(pan, nullptr);
    if (!dish) return;
    dish->leaveStove();
    // The pan's position is relative to this sprite. It goes through world coordinates to the
    // page's, so the pan doesn't jump when its parent changes.
    kit::add(sky, dish, sky->ownPoint(worldPoint(dish->position())), 10);
    dish->run(
        sequence(flyIntoStorehouse(), call([] { events::completeCooking.send(nullptr); }), removeSelf()));
    if (!satisfying) return;
    // Lies one layer below the first dish at the same spot and starts 0.3 s later, landing after
    // 0.3 + 0.75 = 1.05 s.
    Sprite* const second = kit::add(sky, Sprite::create(dish->picture()), dish->position(), 9);
    second->setAnchor(dish->anchor());
    second->setScale(dish->scale());
    second->run(sequence(delay(secondDishDelay), flyIntoStorehouse(), removeSelf()));
}

}  // namespace dov
