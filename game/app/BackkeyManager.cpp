#include "game/app/BackkeyManager.h"

#include "engine/event/InputRouter.h"

namespace dov {

void BackkeyManager::addPopupBaseLayerToStack(Node* popup) { openPopups.push_back(popup); }
void BackkeyManager::removePopupBaseLayerToStack(Node* popup) { std::erase(openPopups, popup); }

bool BackkeyManager::isActive(const Node* popup) const {
    // The newest popup need not be the one in front, because reward cards open behind others.
    return blockers == 0 && InputRouter::findFrontmost(openPopups) == popup;
}

bool BackkeyManager::isBaseLayerActive() const { return blockers == 0 && openPopups.empty() && locks == 0; }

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
