/*
 * Shrinks the mark from double size into place, then sends out one copy that grows, fades and
 * removes itself.
 */
#include "game/hunt/screens/results/HuntKingSizeBadge.h"

#include "game/ui/Kit.h"

namespace dov {

void HuntKingSizeBadge::startAnimation() {
    const auto echo = [this] {
        kit::add(this, Sprite::create(picture()), size().center())
            ->run(sequence(together(scaleTo(0.3f, 2), fadeOut(0.3f)), removeSelf()));
    };
    setScale(2);
    run(sequence(together(fadeIn(0.1f), scaleTo(0.1f, 1)), delay(0.3f), call(echo)));
}

}  // namespace dov
