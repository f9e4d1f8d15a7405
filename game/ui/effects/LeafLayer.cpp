/*
 * Adds leaves on two triggers, a repeating timer and the device's tilt, which is polled in each
 * frame. Both lead to `addLeaf`, and a leaf removes itself after its flight.
 */
#include "game/ui/effects/LeafLayer.h"

#include <algorithm>

#include "engine/scene/Timers.h"
#include "game/ui/effects/HomeLeafSprite.h"

namespace dov {

bool LeafLayer::init(int kind) {
    if (!Layer::init()) return false;
    leafId = kind;
    timers().every("add_leaf", 5, [this] { addLeaf(); });
    scheduleUpdate();
    return true;
}

void LeafLayer::addLeaf() {
    const ref<HomeLeafSprite> leaf = HomeLeafSprite::create(leafId);
    if (!leaf) return;
    addChild(leaf);
    leaf->startAnimation();
}

void LeafLayer::update(float) { onAcceleration(tilt()); }

void LeafLayer::onAcceleration(const Tilt& tilt) {
    constexpr float shaken = 1.5f;
    if (!canShake || std::max({tilt.x, tilt.y, tilt.z}) <= shaken) return;
    addLeaf();
    // Without this pause, one shake would add a leaf in every frame above the limit.
    canShake = false;
    timers().once("toggleLeafFlag", 0.1, [this] { canShake = true; });
}

}  // namespace dov
