#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Tools for the crossover campaign: its talk, its news popup, its running exam and its two tickets.
class CollaboDebugScene final : public Made<CollaboDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<CollaboDebugScene>(); }
    bool init();

  private:
    ref<Node> ticketStatus() const;
};

}  // namespace dov
