#pragma once

#include "game/debug/frame/DebugListScene.h"

namespace dov {

class FoodExchangeManagerBase;

/// Changes the visiting times of the vegetable trader and the fish trader, and shows them below the list.
class FoodExchangeDebugScene final : public Made<FoodExchangeDebugScene, DebugListScene> {
  public:
    static ref<Scene> createScene() { return Scene::with<FoodExchangeDebugScene>(); }
    bool init();

  private:
    struct LineHeights {
        float status;
        float nextVisit;
        float leaving;
        float basket;
    };
    void addStatus(const std::string& heading, const FoodExchangeManagerBase& trader, const LineHeights& y);
};

}  // namespace dov
