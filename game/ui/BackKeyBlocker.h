#pragma once

#include "engine/scene/Node.h"
#include "game/app/BackkeyManager.h"

namespace dov {

/// Disables the back key while this node is in the running scene, even for popups that open later.
class BackKeyBlocker final : public Made<BackKeyBlocker, Node> {
  public:
    void onEnter() override {
        Node::onEnter();
        BackkeyManager::getInstance()->blockerEntered();
    }
    void onExit() override {
        Node::onExit();
        BackkeyManager::getInstance()->blockerLeft();
    }
};

}  // namespace dov
