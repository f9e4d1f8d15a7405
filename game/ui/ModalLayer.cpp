/*
 * Makes nodes claim touches, and drops the touches in progress when a modal layer enters.
 */
#include "game/ui/ModalLayer.h"

#include "engine/event/InputRouter.h"

namespace dov {

void swallowTouches(Node& node) {
    node.touch().swallows = true;
    if (!node.touch().began) node.touch().began = [](const Touch&) { return true; };
}

bool ModalLayer::init() {
    if (!Layer::init()) return false;
    swallowTouches(*this);
    return true;
}

void ModalLayer::onEnter() {
    InputRouter::get().cancelTouches();
    Layer::onEnter();
}

void ModalLayer::showWithAnimation() {
    // Grows from nothing and overshoots full size slightly before settling, because of the backOut
    // easing.
    setScale(0);
    run(scaleTo(0.3f, 1).ease(ease::backOut));
}

}  // namespace dov
