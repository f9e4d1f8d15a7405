#pragma once

#include "game/debug/benches/DummyScene.h"

namespace dov {

/// The first of two empty scenes to change between.
class DummySceneA final : public Made<DummySceneA, DummyScene> {
  public:
    DummySceneA() : Made("DummySceneA") {}
    static ref<Scene> createScene() { return Scene::with<DummySceneA>(); }
};

}  // namespace dov
