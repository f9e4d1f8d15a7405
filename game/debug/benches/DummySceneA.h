/*
 * Logs DummyScene's steps under its own name, to tell it from DummySceneB.
 */
#pragma once

#include "game/debug/benches/DummyScene.h"

namespace dov {

class DummySceneA final : public Made<DummySceneA, DummyScene> {
  public:
    DummySceneA() : Made("DummySceneA") {}
    static ref<Scene> createScene() { return Scene::with<DummySceneA>(); }
};

}  // namespace dov
