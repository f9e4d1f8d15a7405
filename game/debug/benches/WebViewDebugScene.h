#pragma once

#include "game/debug/frame/DebugScreen.h"

namespace dov {

/// A web view with a page to try it on.
class WebViewDebugScene final : public Made<WebViewDebugScene, DebugScreen> {
  public:
    static ref<Scene> createScene() { return Scene::with<WebViewDebugScene>(); }
    bool init();
};

}  // namespace dov
