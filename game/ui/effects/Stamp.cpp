/*
 * Plays a stamp as one sequence of wait, smoke, fade-in and echo. Smoke and echo are children of
 * the stamp, so they follow its position, and they remove themselves.
 */
#include "game/ui/effects/Stamp.h"

#include "game/ui/Kit.h"
#include "game/ui/effects/Smoke.h"

namespace dov {

void Stamp::startAnimation(float wait) {
    setOpacity(0);
    run(sequence(delay(wait), call([this] { puff(); }), fadeIn(0.3f), call([this] { echo(); })));
}

void Stamp::puff() {
    for (const Vec2 at : {Vec2{0, 40}, Vec2{100, 90}, Vec2{160, 0}}) Smoke::puff(*this, at, 1, 1, 0.35f);
}

void Stamp::echo() {
    constexpr float seconds = 0.25f;
    Sprite* const copy = kit::add(this, Sprite::create(picture()), size().center());
    if (!copy) return;
    // Starts translucent, so that the stamp shows through its growing copy.
    copy->setOpacity(100);
    copy->run(sequence(together(fadeOut(seconds), scaleTo(seconds, 1.5f)), removeSelf()));
}

}  // namespace dov
