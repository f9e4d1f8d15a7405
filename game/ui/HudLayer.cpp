/*
 * Shows a turning circle on a plate and tells BackkeyManager when the layer enters and leaves. The
 * two calls belong together, so a change to onEnter needs its counterpart in onExit.
 */
#include "game/ui/HudLayer.h"

#include "game/app/BackkeyManager.h"
#include "game/ui/Kit.h"

namespace dov {

bool HudLayer::init() {
    if (!ModalLayer::init()) return false;
    Sprite* const plate = kit::pictureInMiddle(this, "images/loading_bg.png");
    if (Sprite* const circle = kit::pictureInMiddle(plate, "images/loading_circle.png")) {
        // One full turn takes 2 seconds.
        circle->run(rotateBy(2, 360).forever());
    }
    return true;
}

void HudLayer::onEnter() {
    ModalLayer::onEnter();
    BackkeyManager::getInstance()->blockerEntered();
}

void HudLayer::onExit() {
    ModalLayer::onExit();
    BackkeyManager::getInstance()->blockerLeft();
}

}  // namespace dov
