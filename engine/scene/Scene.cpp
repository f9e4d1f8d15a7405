#include "engine/scene/Scene.h"

#include "engine/scene/ColorLayer.h"
#include "engine/scene/Director.h"
#include "engine/scene/FadeTransition.h"

namespace dov {

Scene* Scene::unfinished = nullptr;

bool Scene::init() {
    setSize(director().windowSize());
    return true;
}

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

void Transition::visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity) {
    if (previous) previous->visit(canvas, parentWorld, parentOpacity);
    if (next) next->visit(canvas, parentWorld, parentOpacity);
    Scene::visit(canvas, parentWorld, parentOpacity);
}

bool FadeTransition::init(float length, ref<Scene> incomingScene, Color through) {
    color = through;
    return Transition::init(length, std::move(incomingScene));
}

void FadeTransition::begin() {
    incoming()->setVisible(false);
    const ref<ColorLayer> veil = ColorLayer::create(Color{color.r, color.g, color.b, 0});
    addChild(veil);
    veil->run(sequence(fadeIn(seconds / 2), call([this] {
                           outgoing()->setVisible(false);
                           incoming()->setVisible(true);
                       }),
                       fadeOut(seconds / 2), call([this] { finish(); })));
}

}  // namespace dov
