#pragma once

#include <string>

#include "engine/base/Log.h"
#include "engine/scene/Layer.h"
#include "engine/scene/Scene.h"

namespace dov {

/// An empty scene that logs when it is created, entered, left and destroyed, for watching the order in which
/// scenes change.
class DummyScene : public Made<DummyScene, Layer> {
  public:
    explicit DummyScene(std::string ownName = "DummyScene") : logName(std::move(ownName)) {
        report("コンストラクタ");
    }

    void onEnter() override {
        Layer::onEnter();
        report("onEnter");
    }
    void onExit() override {
        Layer::onExit();
        report("onExit");
    }

  protected:
    ~DummyScene() override { report("デストラクタ"); }

  private:
    void report(const char* step) const { log::info(logName + " " + step); }

    const std::string logName;
};

}  // namespace dov
