/*
 * Fades a coloured veil in during the first half of the time, switches which scene is visible, and
 * fades it out again before finishing the transition.
 */
#include "engine/scene/FadeTransition.h"

#include "engine/scene/ColorLayer.h"

namespace dov {

bool FadeTransition::init(float length, ref<Scene> incomingScene, Color through) {
    color = through;
    return Transition::init(length, std::move(incomingScene));
}

void FadeTransition::begin() {
    incoming()->setVisible(false);
    // The veil begins with alpha 0. With a length of 1 s, the scenes switch at 0.5 s.
    const ref<ColorLayer> veil = ColorLayer::create(Color{color.r, color.g, color.b, 0});
    addChild(veil);
    veil->run(sequence(fadeIn(seconds / 2), call([this] {
                           outgoing()->setVisible(false);
                           incoming()->setVisible(true);
                       }),
                       fadeOut(seconds / 2), call([this] { finish(); })));
}

}  // namespace dov
