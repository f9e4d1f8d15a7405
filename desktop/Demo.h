#pragma once

#include "engine/app/Application.h"
#include "engine/scene/Director.h"
#include "tests/support/DemoLayer.h"

namespace dov {

/// PENDING(app): stands in for the game until GameApplication is there.
class Demo : public Application {
  public:
    bool applicationDidFinishLaunching() override {
        director().runScene(Scene::with<DemoLayer>());
        return true;
    }
    void applicationDidEnterBackground() override { director().stopAnimation(); }
    void applicationWillEnterForeground() override { director().startAnimation(); }
};

}  // namespace dov
