/*
 * Tells a tap from a long press by the times of the touches and chooses the flight by it. Smoke
 * starts after half a second of holding, or else on release. The release disables the airplane, so
 * that a second one is ignored.
 */
#include "game/home/screens/visitors/Airplane.h"

#include "engine/scene/Timers.h"
#include "engine/widget/Particles.h"
#include "game/dog/DogPromises.h"

namespace dov {

bool Airplane::onTouchBegan(const Touch& touch) {
    if (!TouchableSprite::onTouchBegan(touch)) return false;
    pressStartTime = touch.microseconds;
    timers().once("add_smoke_schedule", 0.5, [this] {
        if (isTapped) startAddSmoke();
    });
    return true;
}

void Airplane::onTouchEnded(const Touch& touch) {
    constexpr int64_t longPress = 1000999;
    TouchableSprite::onTouchEnded(touch);
    if (!isTapped || !getIsEnable()) return;
    setIsEnable(false);
    addSmoke();
    startAddSmoke();
    // Both times are in microseconds, so the limit is just over one second: a press of 0.8 s
    // climbs, one of 1.2 s flies the loop.
    if (touch.microseconds - pressStartTime >= longPress) {
        dogPromises::promiseFromAirplane();
        startRotate();
    } else {
        // Nothing is stopped here, so the flight that was already running goes on beside the
        // climb.
        run(together(rotateBy(0.5f, 20), moveBy(10, {0, 200})));
    }
}

void Airplane::startAddSmoke() {
    timers().every("add_smoke", 0.25, [this] { addSmoke(); });
}

void Airplane::addSmoke() {
    const ref<Particles> smoke = Particles::create("particles/airplane_smoke.plist");
    if (!smoke) return;
    smoke->setPosition(size().width, size().height / 2 + 5);
    addChild(smoke, -1);
}

/// Cancels the flight that SkyLayer started, and flies a loop instead. No other airplane follows this one.
void Airplane::startRotate() {
    stopAllActions();
    const Act up = moveBy(1, {0, 80}).ease(ease::sineInOut);
    const Act down = moveBy(1, {0, -80}).ease(ease::sineInOut);
    const Act toAndFro =
        sequence(moveBy(0.5f, {-40, 0}).ease(ease::sineOut), moveBy(1, {80, 0}).ease(ease::sineInOut),
                 moveBy(0.5f, {-40, 0}).ease(ease::sineIn));
    // The three parts of the loop last 2 s each, and their moves cancel out (80 - 80 upwards, -40
    // + 80 - 40 sideways). The airplane is thus back where it began before it leaves to the left.
    run(sequence(together(rotateBy(2, 360), sequence(up, down), toAndFro), moveBy(3, {-1000, 0}),
                 removeSelf()));
}

}  // namespace dov
