/*
 * Shows smoke in two phases of equal length: it first changes its scale, then rises and fades, and
 * finally removes itself.
 */
#include "game/ui/effects/Smoke.h"

namespace dov {

bool Smoke::init() { return Sprite::init("images/common_effect_smoke.png"); }

void Smoke::startAnimation(float startScale, float endScale, float duration) {
    setScale(startScale);
    // With a duration of 0.35 seconds, the smoke is gone after 0.7.
    run(sequence(scaleTo(duration, endScale),
                 together(moveBy(duration, {0, 0.7f * size().height}), fadeOut(duration)), removeSelf()));
}

void Smoke::puff(Node& parent, Vec2 at, float startScale, float endScale, float duration, Vec2 anchor) {
    const ref<Smoke> smoke = create();
    if (!smoke) return;
    smoke->setAnchor(anchor);
    smoke->setPosition(at);
    parent.addChild(smoke);
    smoke->startAnimation(startScale, endScale, duration);
}

}  // namespace dov
