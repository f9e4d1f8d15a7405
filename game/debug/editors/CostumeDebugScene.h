#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

class Costume;

/// The costumes of the wardrobe; a tap gives one to the player or takes it away.
class CostumeDebugScene final : public Made<CostumeDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<CostumeDebugScene>(); }
    bool init();

  private:
    ref<Node> describe(const Costume& costume) const;
    void toggleOwned(Costume& costume);
};

}  // namespace dov
