/*
 * Hides the old scene behind a plain colour with a shrinking round hole, swaps the scenes while
 * the hole is closed and opens it again. One action sequence on the mask's circle drives it all,
 * and its last step ends the transition.
 */
#include "game/ui/effects/MyTransition.h"

#include "engine/graphics/Pictures.h"
#include "engine/graphics/Sprite.h"
#include "engine/scene/ColorLayer.h"
#include "engine/scene/Director.h"
#include "engine/widget/MaskNode.h"

namespace dov {
namespace {

constexpr const char* circleFile = "images/common_transition_mask_circle.png";

}  // namespace

void MyTransition::preload() { pictures::preload({circleFile}); }

void MyTransition::begin() {
    incoming()->setVisible(false);
    outgoing()->setVisible(true);

    const ref<Sprite> circle = Sprite::create(circleFile);
    // Without the picture, the base class's own start takes over.
    if (!circle) return Transition::begin();
    circle->setPosition(director().visibleCenter());
    const ref<MaskNode> outside = MaskNode::create(circle, 0.f, true);
    outside->addChild(ColorLayer::create(Color{211, 140, 69}));
    addChild(outside, topmost);

    constexpr float closed = 0.00002f;  // a scale of 0 can't be inverted
    constexpr float half = 0.4f;
    // Two steps close, one waits and two open. In a transition of 1 second, a step takes 0.2 and
    // the scenes change places at 0.6.
    const float step = seconds / 5;
    circle->run(sequence(scaleTo(step, half).ease(ease::backOut), scaleTo(step, closed).ease(ease::backIn),
                         delay(step), call([this] {
                             incoming()->setVisible(true);
                             outgoing()->setVisible(false);
                         }),
                         scaleTo(step, half).ease(ease::backOut), scaleTo(step, 1).ease(ease::backIn),
                         call([this] { finish(); })));
}

}  // namespace dov
