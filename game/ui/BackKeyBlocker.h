#pragma once

#include "engine/scene/Node.h"
#include "game/app/BackkeyManager.h"

namespace dov {

/// Disables the back key while this node is in the running scene, also for popups that open later and are
/// hidden behind the node's parent.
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
