/*
 * Flies foods into an icon that slides in from above the screen. Added foods wait in `queue`, and
 * `update` launches at most one per frame. A launch works out the arrival time from `inFlight` and
 * `sinceLaunch`, brings the icon in and sets the timer that sends it away. On arrival the food
 * updates the picture and number, and the icon bounces.
 */
#include "game/ui/StorehouseIcon.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/app/SoundManager.h"
#include "game/ui/FoodSpriteForStock.h"
#include "game/ui/Kit.h"

namespace dov {

bool StorehouseIcon::init() {
    const Rect cut{0, 0, 93, 74};
    if (!NineSlice::init("images/common_storehouse_bg.png", cut, {60, 0, 2, 74}, {256, 74})) return false;
    const float middle = size().height / 2;
    kit::picture(this, "images/common_storehouse_label.png", {size().width / 2 + 20, size().height});
    const ref<Sprite> food = Sprite::create();
    food->setPosition(100, middle);
    addChild(food);
    foodSprite = food;
    countLabel = kit::text(this, "", {180, middle}, 20);
    setPosition(spot(false));
    scheduleUpdate();
    return true;
}

Vec2 StorehouseIcon::spot(bool isShown) const {
    const Vec2 corner = director().visibleOrigin();
    const float top = corner.y + director().visibleSize().height;
    return {corner.x + size().width / 2 + 50, isShown ? top - size().height / 2 - 50 : top + size().height};
}

void StorehouseIcon::moveIn() {
    // Stops a slide out that is still running, together with its last step that hides the food and
    // number. A bounce may be cut short too, so the scale is reset.
    stopAllActions();
    setScale(1);
    run(moveTo(0.3f, spot(true)).ease(ease::backOut));
}

void StorehouseIcon::moveOut() {
    stopAllActions();
    run(sequence(moveTo(0.3f, spot(false)).ease(ease::backIn), call([this] {
                     foodSprite->setVisible(false);
                     countLabel->setVisible(false);
                 })));
}

void StorehouseIcon::bounce() { run(sequence(scaleTo(0.05f, 1.3f), scaleTo(0.05f, 1))); }

void StorehouseIcon::addFoodSprite(const ref<FoodSpriteForStock>& food) {
    if (!food || !parent()) return;
    // Read before `addChild` changes the parent. Converting through screen coordinates keeps the
    // food where the player sees it.
    const Vec2 onScreen = food->parent() ? food->parent()->worldPoint(food->position()) : food->position();
    parent()->addChild(food);
    food->setPosition(parent()->ownPoint(onScreen));
    queue.push_back(food);
}

/// The seconds that a food launched now needs to arrive, at least 1. Foods arrive one after another, first
/// every 1/8 s and then faster.
float StorehouseIcon::remainingSeconds() const {
    // With two foods in flight and 0.1 s since the last launch: 1 + 1/8 + 0.95/8 - 0.1 = about
    // 1.14 s. From the tenth food on, the gap stays at 0.55/8 s.
    float seconds = 1;
    for (int i = 0; i < inFlight; ++i) seconds += std::max(1 - 0.05f * i, 0.55f) / 8;
    return std::max(seconds - sinceLaunch, 1.f);
}

void StorehouseIcon::update(float seconds) {
    if (inFlight > 0) sinceLaunch += seconds;
    if (queue.empty()) return;
    const ref<FoodSpriteForStock> food = queue.front();
    queue.pop_front();
    launch(*food);
}

void StorehouseIcon::launch(FoodSpriteForStock& food) {
    const float remaining = remainingSeconds();
    moveIn();
    timers().once("hide_schedule", remaining + 0.3, [this] { moveOut(); });
    // `remaining` is at least 1, so the delay is never negative. The flight aims at the shown
    // spot, not at the icon, which may still be sliding. `removeSelf` comes last because the
    // callback still reads the food.
    food.run(sequence(delay(remaining - 1),
                      together(jumpTo(1, spot(true), -300, 1), sequence(scaleTo(0.01f, 1), scaleTo(1, 0.3f))),
                      call([this, &food] {
                          SoundManager::playSEStorehouse(false);
                          --inFlight;
                          countUp(food.getFoodId(), food.getNum());
                          bounce();
                      }),
                      removeSelf()));
    sinceLaunch = 0;
    ++inFlight;
}

void StorehouseIcon::countUp(int food, int num) {
    foodSprite->setPicture(format("images/illust_food_xs_%d.png", food));
    countLabel->setText(std::to_string(num));
    foodSprite->setVisible(true);
    countLabel->setVisible(true);
}

}  // namespace dov
