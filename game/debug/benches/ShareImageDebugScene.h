#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// Lists the pictures that players can share: of all dishes or of the farmer.
class ShareImageDebugScene final : public Made<ShareImageDebugScene, DebugListScene> {
  public:
    enum Kind { dishes = 0, farmers = 1 };

    static ref<Scene> createScene(Kind kind) { return Scene::with<ShareImageDebugScene>(kind); }
    bool init(Kind kind);
};

}  // namespace dov
