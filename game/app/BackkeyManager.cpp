#include "game/app/BackkeyManager.h"

#include "game/app/Events.h"

namespace dov {

void BackkeyManager::initData() {
    listeners.on(events::showHud, [this] { isHudShown = true; });
    listeners.on(events::hideHud, [this] { isHudShown = false; });
}

void BackkeyManager::addPopupBaseLayerToStack(Node* popup) { popupStack.push_back(popup); }
void BackkeyManager::removePopupBaseLayerToStack(Node* popup) { std::erase(popupStack, popup); }

bool BackkeyManager::isActive(const Node* popup) const {
    return !isHudShown && !popupStack.empty() && popupStack.back() == popup;
}

bool BackkeyManager::isBaseLayerActive() const { return !isHudShown && popupStack.empty() && locks == 0; }

void BackkeyLock::hold() {
    if (held) return;
    held = true;
    ++BackkeyManager::getInstance()->locks;
}

void BackkeyLock::release() {
    if (!held) return;
    held = false;
    if (BackkeyManager::exists()) --BackkeyManager::getInstance()->locks;
}

}  // namespace dov
