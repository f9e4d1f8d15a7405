#pragma once

#include <vector>

#include "engine/base/Instance.h"
#include "game/core/tables/Catalogue.h"
#include "game/hunt/HuntTarget.h"

namespace dov {

/// All animals. Pointers stay valid until the game restarts.
class HuntTargetManager : public Instance<HuntTargetManager> {
  public:
    std::vector<HuntTarget*> getAllResources() { return targets.all(); }
    HuntTarget* getHuntTarget(int id) { return targets.find(id); }
    /// The id of a random animal that the player has caught, for posts about the farmer's game; 1 if there is
    /// none.
    int getHuntTargetIdForVegeBonusShareRandomly();

  private:
    friend class Instance<HuntTargetManager>;
    HuntTargetManager();

    Catalogue<HuntTarget> targets;
};

}  // namespace dov
