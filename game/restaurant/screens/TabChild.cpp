/*
 * Gives the restaurant's pages the screen's measures, a guarded back key and access to the scene
 * around them. A page finds that scene as its grandparent, so outside of one `changeLayer` does
 * nothing and the overlay layer is null.
 */
#include "game/restaurant/screens/TabChild.h"

#include "engine/scene/Director.h"
#include "game/app/BackkeyManager.h"
#include "game/restaurant/screens/TabBaseScene.h"

namespace dov {

TabChild::TabChild()
    : visibleSize(director().visibleSize()),
      visibleOrigin(director().visibleOrigin()),
      visibleCenter(director().visibleCenter()) {
    onKey([this](Key key) {
        if (key != Key::back || backKeyPending || !BackkeyManager::getInstance()->isBaseLayerActive()) return;
        if (const TabBaseScene* scene = getTabBaseScene(); scene && scene->isSwitching()) return;
        // Set before the call, so that an override can reset it and a second press is ignored
        // otherwise.
        backKeyPending = true;
        backKey();
    });
}

void TabChild::backKey() { TabBaseScene::leaveForHome(); }

TabBaseScene* TabChild::getTabBaseScene() const {
    return parent() ? dynamic_cast<TabBaseScene*>(parent()->parent()) : nullptr;
}

void TabChild::changeLayer(ref<TabChild> page, TabTag tag) {
    if (TabBaseScene* const scene = getTabBaseScene()) scene->changeLayer(std::move(page), tag);
}

Layer* TabChild::getOverlayLayer() const {
    const TabBaseScene* const scene = getTabBaseScene();
    return scene ? scene->getOverlayLayer() : nullptr;
}

}  // namespace dov
