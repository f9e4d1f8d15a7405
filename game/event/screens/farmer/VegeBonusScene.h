#pragma once

#include "engine/scene/Layer.h"
#include "game/event/VegeBonusManager.h"

namespace dov {

class ChaseStageLayer;
class HuntGameChaseTimer;
class Scene;

/// The farmer's game: the field of a chase without an animal. The dog gathers vegetables until the time is
/// up; only then are they stored.
class VegeBonusScene final : public Made<VegeBonusScene, Layer> {
  public:
    static ref<Scene> createScene(const Stage& stage, const std::vector<int>& foodIds);
    bool init(const Stage& stage, const std::vector<int>& foodIds);
    void onEnterTransitionDidFinish() override;

  private:
    void startGame();
    void countDown();
    void timeover();

    ChaseStageLayer* field = nullptr;
    HuntGameChaseTimer* badge = nullptr;
    int secondsLeft = 0;
    VegeBonusManager::Harvest harvest;
    bool hasStarted = false;
};

}  // namespace dov
