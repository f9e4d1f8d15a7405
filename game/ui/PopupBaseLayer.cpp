/*
 * Runs a popup from opening to removal. Opening finds a parent, stores the callback and animates
 * the content and the dimmed background separately. Closing sets a flag that blocks further input,
 * runs the callback at once, and removes the popup after the fade. While in the scene, the popup
 * is registered with BackkeyManager, which decides whether it may react to the back key.
 */
#include "game/ui/PopupBaseLayer.h"

#include "engine/base/Guarded.h"
#include "engine/base/Log.h"
#include "engine/event/InputRouter.h"
#include "engine/scene/Director.h"
#include "game/app/BackkeyManager.h"
#include "game/app/Events.h"
#include "game/ui/ModalLayer.h"

namespace dov {
namespace {

constexpr float openingTime = 0.2f;
constexpr Color dimColor{65, 50, 35, 102};
constexpr int contentTag = 1122;
constexpr int dimTag = 1123;

}  // namespace

PopupBaseLayer::PopupBaseLayer()
    : winSize(director().windowSize()),
      visibleSize(director().visibleSize()),
      visibleOrigin(director().visibleOrigin()),
      visibleCenter(director().visibleCenter()) {}

bool PopupBaseLayer::init() {
    if (!ColorLayer::init()) return false;
    swallowTouches(*this);

    const ref<Layer> content = Layer::create();
    // A plain pointer is enough while the content is a child; closing ends that when it removes
    // all children.
    contentLayer = content;
    addChild(content, 1000, contentTag);
    const ref<ColorLayer> dim = ColorLayer::create(dimColor);
    dimLayer = dim;
    addChild(dim, 0, dimTag);

    onKey([this](Key key) {
        if (key == Key::back && !closing && BackkeyManager::getInstance()->isActive(this)) backKey();
    });
    return true;
}

void PopupBaseLayer::onEnter() {
    InputRouter::get().cancelTouches();  // a button that is held down must not act behind the popup
    BackkeyManager::getInstance()->addPopupBaseLayerToStack(this);
    ColorLayer::onEnter();
}

void PopupBaseLayer::onExit() {
    ColorLayer::onExit();
    BackkeyManager::getInstance()->removePopupBaseLayerToStack(this);
}

void PopupBaseLayer::show(std::function<void()> closed) {
    const ref<PopupBaseLayer> self = this;
    // A receiver of this event may add the popup to its layer; the parent is checked again below
    // to see whether one did.
    if (!parent()) events::addChildToPopupLayer.send(self);
    // A plain scene has no layers for popups.
    if (Scene* const scene = director().incomingScene(); scene && !parent()) scene->addChild(self, topmost);
    showOn(parent(), std::move(closed));
}

void PopupBaseLayer::showOn(Node* layer, std::function<void()> closed) {
    if (!layer) return log::error("A popup has no scene to open on");
    const ref<PopupBaseLayer> self = this;
    if (parent() != layer) layer->addChild(self);
    showAnimation(std::move(closed));
}

void PopupBaseLayer::showAnimation(std::function<void()> closed) {
    closeCallback = std::move(closed);
    contentLayer->setScale(0.5f);
    contentLayer->setOpacity(0);
    const auto opened = [this] {
        // A popup can be closed during the opening animation, whose last step still arrives here.
        if (closing) return;
        open = true;
        didShownAlert();
    };
    contentLayer->run(
        sequence(together(scaleTo(openingTime, 1).ease(ease::backOut), fadeIn(openingTime)), call(opened)));
    // Read before it is zeroed, so that a subclass can choose its own dimming beforehand.
    const int dimmed = dimLayer->opacity();
    dimLayer->setOpacity(0);
    dimLayer->run(fadeTo(openingTime, dimmed));
}

void PopupBaseLayer::closeAlert() {
    if (closing) return;
    // Set before the callback runs, so that a callback which closes the popup again returns at
    // once.
    closing = true;
    const ref<PopupBaseLayer> self = this;
    // Covers the buttons inside the popup during the fade, since the popup's own touch blocking
    // only protects what is behind it.
    addChild(ModalLayer::create(), topmost);
    // Even if the callback fails the popup must close, because it blocks the whole screen.
    if (closeCallback) guarded(closeCallback);

    contentLayer->cascadeOpacityToAll();
    contentLayer->run(together(scaleTo(closingSeconds, closingScale), fadeOut(closingSeconds)));
    dimLayer->run(fadeOut(closingSeconds));
    // The content is gone when didCloseAlert runs, so an override must not use contentLayer or
    // dimLayer; the popup itself leaves its parent only afterwards.
    run(sequence(delay(closingSeconds), call([this] {
                     removeAllChildren();
                     didCloseAlert();
                 }),
                 removeSelf()));
}

}  // namespace dov
