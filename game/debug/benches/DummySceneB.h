/*
 * Logs DummyScene's steps under its own name, to tell it from DummySceneA.
 */
#pragma once

#include "game/debug/benches/DummyScene.h"

namespace dov {

class DummySceneB final : public Made<DummySceneB, DummyScene> {
  public:
    DummySceneB() : Made("DummySceneB") {}
    static ref<Scene> createScene() { return Scene::with<DummySceneB>(); }
};

}  // namespace dov
