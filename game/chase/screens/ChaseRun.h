#pragma once

#include <functional>

#include "engine/scene/Layer.h"
#include "game/chase/ChaseRace.h"
#include "game/hunt/HuntEventManager.h"

namespace dov {

class ChaseStageLayer;
class HuntGameChaseHeader;
class HuntGameChaseTimer;

/// One chase from the countdown to the catch or the end of its time, as a hunt and a hunter exam have it: the
/// field with the fleeing target on it, the distance bar and the clock. It ends once; what follows is its
/// scene's business.
class ChaseRun final : public Made<ChaseRun, Layer> {
  public:
    struct Setup {
        int targetId = 0;
        int stageType = 1;
        HuntEventManager::HuntMemberType member = HuntEventManager::solo;
        std::vector<int> foodIds = {};
    };
    bool init(const Stage& stage, const Setup& setup);

    std::function<void()> onCaught;
    std::function<void()> onTimeOver;
    /// After every landing, also the one that catches.
    std::function<void()> onStep;

    void startGame();
    /// Ends it without a call.
    void stop();
    /// The target gets away, from the field and from the bar.
    void showEscape();

    ChaseStageLayer& getField() const { return *field; }
    const ChaseRace& getRace() const { return race; }

  private:
    void moveTarget();
    void proceedGame();

    ChaseRace race;
    ChaseStageLayer* field = nullptr;
    HuntGameChaseHeader* header = nullptr;
    HuntGameChaseTimer* timer = nullptr;
    Node* target = nullptr;
};

}  // namespace dov
