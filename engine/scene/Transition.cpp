/*
 * Plays the change between two scenes: `begin` hides the incoming one and, after `seconds`, an
 * action on this node has the director finish.
 */
#include "engine/scene/Transition.h"

#include "engine/scene/Director.h"

namespace dov {

bool Transition::init(float length, ref<Scene> incomingScene) {
    if (!incomingScene || !Scene::init()) return false;
    seconds = length;
    next = std::move(incomingScene);
    return true;
}

void Transition::begin() {
    next->setVisible(false);
    run(sequence(delay(seconds), call([this] { finish(); })));
}

void Transition::finish() { director().finishTransition(*this); }

// The incoming scene covers the outgoing one, and this scene's own children are above both.
void Transition::visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity) {
    if (previous) previous->visit(canvas, parentWorld, parentOpacity);
    if (next) next->visit(canvas, parentWorld, parentOpacity);
    Scene::visit(canvas, parentWorld, parentOpacity);
}

}  // namespace dov
