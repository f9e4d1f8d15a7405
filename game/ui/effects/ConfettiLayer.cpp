/*
 * Throws paper pieces from one point and moves them together, one step per frame. `throwOn` sets
 * the size before it starts the animation, since the starting point and the area the pieces fly in
 * both come from the layer's size.
 */
#include "game/ui/effects/ConfettiLayer.h"

#include "engine/scene/Director.h"

namespace dov {

bool ConfettiLayer::init() {
    if (!Layer::init()) return false;
    // With the anchor in effect, `at` in `throwOn` is the layer's middle.
    setIgnoresAnchor(false);
    return true;
}

void ConfettiLayer::startAnimation() {
    constexpr int paperCount = 30;
    constexpr float belowTop = 350;
    for (int i = 0; i < paperCount; ++i) {
        const ref<ConfettiPaper> paper = ConfettiPaper::create();
        if (!paper) return;
        paper->setPosition(size().width / 2, size().height - belowTop);
        addChild(paper);
        papers.push_back(paper);
    }
    scheduleUpdate();
}

// The elapsed time is not used, because the papers count in frames.
void ConfettiLayer::update(float) {
    for (const ref<ConfettiPaper>& paper : papers) paper->fly(size());
}

ConfettiLayer* ConfettiLayer::throwOn(Node& parent, Vec2 at, int z) {
    return throwOn(parent, at, director().windowSize(), z);
}

ConfettiLayer* ConfettiLayer::throwOn(Node& parent, Vec2 at, Size size, int z) {
    const ref<ConfettiLayer> confetti = create();
    confetti->setSize(size);
    confetti->setPosition(at);
    parent.addChild(confetti, z);
    confetti->startAnimation();
    return confetti;
}

}  // namespace dov
