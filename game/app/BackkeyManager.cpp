#include "game/app/BackkeyManager.h"

namespace dov {

void BackkeyManager::addPopupBaseLayerToStack(Node* popup) { popupStack.push_back(popup); }
void BackkeyManager::removePopupBaseLayerToStack(Node* popup) { std::erase(popupStack, popup); }

bool BackkeyManager::isActive(const Node* popup) const {
    return blockers == 0 && !popupStack.empty() && popupStack.back() == popup;
}

bool BackkeyManager::isBaseLayerActive() const { return blockers == 0 && popupStack.empty() && locks == 0; }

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
