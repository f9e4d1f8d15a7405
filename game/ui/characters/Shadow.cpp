/*
 * Draws a figure's shadow as one translucent black circle, squashed into an ellipse.
 */
#include "game/ui/characters/Shadow.h"

#include <cmath>

namespace dov {

ref<Drawing> makeShadow(const Rect& box, float scale) {
    if (box.width <= 0) return nullptr;
    constexpr Color soft{0, 0, 0, 26};
    ref<Drawing> shadow = Drawing::create();
    shadow->dot({}, std::trunc(box.width / 2), soft);
    shadow->setPosition(box.x, box.y);
    // A 100 by 30 box at scale 0.5 gives scales of 0.5 and 0.15, so 50 by 15.
    shadow->setScale(scale, scale * box.height / box.width);
    return shadow;
}

}  // namespace dov
