#pragma once

#include "engine/scene/Node.h"
#include "game/app/BackkeyManager.h"

namespace dov {

/// While this node is in the running scene, nobody acts on the back key: not even a popup that opens later,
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
