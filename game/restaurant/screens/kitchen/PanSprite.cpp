/*
 * Shows a cooking dish as a grey picture with a gauge of its coloured middle band on top. After
 * init, setPercentage moves the gauge until finishCooking shows the whole dish in colour with a
 * bouncing mark. That mark doubles as the state: doneMark is set only while the dish can be
 * collected, and both touch handlers test it.
 */
#include "game/restaurant/screens/kitchen/PanSprite.h"

#include <cmath>

#include "engine/widget/Gauge.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/FoodManager.h"
#include "game/ui/FoodPicture.h"
#include "game/ui/effects/Smoke.h"

namespace dov {
namespace {

constexpr float panScale = 0.75f;
/// How far from the middle a tap counts. The picture is wider and overlaps the next stove.
constexpr float touchReach = 95;
constexpr Color doneColor{240, 136, 56};
constexpr Vec2 smokeSpots[] = {
    {0.3f, 0.3f}, {0.7f, 0.5f}, {0.4f, 0.6f}, {0.6f, 0.4f}};  // as fractions of the picture's size

}  // namespace

bool PanSprite::init(int foodId, std::function<void()> collect) {
    if (!TouchableSprite::init(kit::foodFile(foodId, kit::FoodSize::large))) return false;
    collected = std::move(collect);
    setShouldGrayOut(false);
    setScale(panScale);
    setColor(colors::grey);

    // The gauge covers only the rows that show the dish, so that half the time colours half of the dish.
    const auto [rows, rowsBelow] = FoodManager::getInstance()->getIllustHeightData(foodId);
    const auto height = static_cast<float>(rows);
    const auto below = static_cast<float>(rowsBelow);
    // The cut counts from the top, the gauge's position from the bottom. For a picture 300 high
    // with 200 rows and 40 below them, the cut starts at 60 and the gauge is centred at 140.
    const ref<Picture> band = picture()->cut({0, size().height - below - height, size().width, height});
    colour = kit::add(this, Gauge::create(band, Gauge::Grows::up), {size().width / 2, below + height / 2});
    return true;
}

void PanSprite::setPercentage(float percent) { colour->setPercent(percent); }

void PanSprite::finishCooking() {
    setColor(colors::white);
    colour->setVisible(false);
    // The inverse scale cancels panScale, so the mark appears at its own size.
    doneMark = kit::picture(this, "images/cooking_notification_complete.png",
                            {size().width / 2, size().height - 20}, 1 / panScale);
    doneMark->setAnchor({0.5f, 0});
    kit::text(doneMark, LocalizedString("pan_sprite_finish", "完成！"),
              doneMark->size().center() + Vec2{0, 5}, 25, doneColor);
    const Act up = moveBy(0.8f, {0, 10});
    doneMark->run(sequence(up, up.reversed()).forever());
}

void PanSprite::smokeAnimation() {
    SoundManager::playSESlaughterFinish(false);
    for (const Vec2 spot : smokeSpots)
        Smoke::puff(*this, {spot.x * size().width, spot.y * size().height}, 0.1f, 3.5f, 0.4f);
}

void PanSprite::leaveStove() {
    if (doneMark) std::exchange(doneMark, nullptr)->removeFromParent();
}

bool PanSprite::onTouchBegan(const Touch& touch) {
    // The distance is measured in the parent's space, so panScale does not shrink the reach.
    return doneMark && std::abs(inParent(touch).x - position().x) <= touchReach &&
           TouchableSprite::onTouchBegan(touch);
}

void PanSprite::onTouchEnded(const Touch& touch) {
    TouchableSprite::onTouchEnded(touch);
    // The mark is tested again, because leaveStove may have run since the touch began.
    if (!isTapped || !doneMark) return;
    SoundManager::playSEDishGet(false);
    collected();
}

}  // namespace dov
