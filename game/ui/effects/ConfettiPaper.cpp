/*
 * Moves one paper by simple physics: gravity lowers an upward speed down to a limit, and the
 * sideways drift changes when the rise ends. `init` draws the random values once, so a piece keeps
 * its own course while `fly` applies them.
 */
#include "game/ui/effects/ConfettiPaper.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "game/core/RandManager.h"

namespace dov {
namespace {

constexpr float gravity = -0.5f;
constexpr float maxScaleX = 0.5f;

}  // namespace

bool ConfettiPaper::init() {
    RandManager& random = *RandManager::getInstance();
    constexpr int pictures = 4;
    if (!Sprite::init(format("images/common_effect_paper_%d.png", random.generate(0, 100) % pictures + 1)))
        return false;
    // Negative, so that `std::max` in `fly` keeps the fall from getting faster than this.
    maxSpeed = -random.generate(2.f, 6.f);
    speed = random.generate(14.f, 20.f);
    startAngle = random.generate(-45, 45);
    angle = random.generate(-2, 1);
    setScale(maxScaleX);
    // Needs `maxSpeed` to be set: -4 allows a rotation of up to 360 degrees.
    setRotation(random.generate(0.f, maxSpeed * -90));
    return true;
}

void ConfettiPaper::fly(Size area) {
    Vec2 place = position();
    place.y += speed;
    speed = std::max(speed + gravity, maxSpeed);
    place.x += speed > 0 ? static_cast<float>(startAngle) / 6 : static_cast<float>(angle);
    if (place.x > area.width + size().width || place.x < -size().width)
        place = {RandManager::getInstance()->generate(0.f, area.width), area.height + size().height};
    setPosition(place);
    flip();
}

/// Scales the width up and down, which looks like a turning sheet of paper.
void ConfettiPaper::flip() {
    constexpr float step = (maxScaleX + 3) / 100;
    // The clamp returns exactly 0 or `maxScaleX` at the ends, so the comparisons below are met.
    // With a step of 0.035, one way takes 15 frames.
    const float width = std::clamp(scaleX() + (isNarrowing ? -step : step), 0.f, maxScaleX);
    if (width == 0) isNarrowing = false;
    if (width == maxScaleX) isNarrowing = true;
    setScale(width, scaleY());
}

}  // namespace dov
