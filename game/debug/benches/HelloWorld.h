#pragma once

#include "engine/scene/Layer.h"
#include "engine/scene/Scene.h"

namespace dov {

/// A minimal scene: a picture, and a button that ends the app.
class HelloWorld final : public Made<HelloWorld, Layer> {
  public:
    static ref<Scene> createScene() { return Scene::with<HelloWorld>(); }
    bool init();

  private:
    static void menuCloseCallback();
};

}  // namespace dov
