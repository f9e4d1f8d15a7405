#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Lists the cards that players can share: one for each dish, or the farmer's for each animal.
class ShareImageDebugScene final : public Made<ShareImageDebugScene, DebugListScene> {
  public:
    enum Kind { dishes = 0, farmers = 1 };

    static ref<Scene> createScene(Kind kind) { return Scene::with<ShareImageDebugScene>(kind); }
    bool init(Kind kind);
};

}  // namespace dov
