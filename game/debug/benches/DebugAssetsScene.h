#pragma once

#include "game/debug/frame/DebugScreen.h"

namespace dov {

class Gauge;

/// Runs the asset updater, and shows two pictures that only an update brings.
class DebugAssetsScene final : public Made<DebugAssetsScene, DebugScreen> {
  public:
    static ref<Scene> createScene() { return Scene::with<DebugAssetsScene>(); }
    bool init();
    void onExit() override;

  private:
    void download();
    void showStatus(const std::string& words, float percent);
    void finish(bool isUpToDate);
    void refreshAssets();

    Layer* pictureLayer = nullptr;
    MenuItem* downloadButton = nullptr;
    Label* status = nullptr;
    Gauge* bar = nullptr;
};

}  // namespace dov
