#pragma once

#include "game/debug/frame/DebugScreen.h"

namespace dov {

/// Opens the help page in a web view.
class WebViewDebugScene final : public Made<WebViewDebugScene, DebugScreen> {
  public:
    static ref<Scene> createScene() { return Scene::with<WebViewDebugScene>(); }
    bool init();
};

}  // namespace dov
