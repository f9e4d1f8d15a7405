#pragma once

#include <functional>

#include "engine/scene/Layer.h"
#include "game/chase/ChaseRace.h"
#include "game/hunt/HuntEventManager.h"

namespace dov {

class ChaseStageLayer;
class HuntGameChaseHeader;
class HuntGameChaseTimer;

/// One chase of a hunt or a hunter exam, from the countdown to the catch or the end of the time: the field
/// with the fleeing target, the distance bar and the clock. The scene's callbacks decide what follows.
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
    /// Called after each step until the chase ends, including the one that catches the target.
    std::function<void()> onStep;

    void startGame();
    /// Ends the chase without calling `onCaught` or `onTimeOver`.
    void stop();
    /// Shows how the target escapes, on the field and on the bar.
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
