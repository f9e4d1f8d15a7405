#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

/// All cards that the game can post, below each other.
class ShareImageDebugScene final : public Made<ShareImageDebugScene, DebugListScene> {
  public:
    enum Kind { dishes = 0, farmers = 1 };

    static ref<Scene> createScene(Kind kind) { return Scene::with<ShareImageDebugScene>(kind); }
    bool init(Kind kind);
};

}  // namespace dov
