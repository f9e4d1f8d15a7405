#pragma once

#include <map>
#include <vector>

#include "game/chase/Stage.h"

namespace dov {

/// One game on the farmer's field.
struct VegeBonusData {
    ref<Stage> stage;
    std::vector<int> foodIds;  // each cell with food carries one of them
};

/// When the farmer comes by and offers his field to the dog (about every six hours), and what grows there.
class VegeBonusManager {
  public:
    /// How many of each food, by its id.
    using Harvest = std::map<int, int>;

    static bool canShowVegeBonus();
    static void setNextVegeTime();
    /// One of the fields of the player's rank; without a stage when the tables have none.
    static VegeBonusData getBonusData();
    /// All of it goes into the storehouse, however full that is.
    static bool storeHarvest(const Harvest& harvest);

    /// For the developers' tools: the farmer is due at once.
    static void enableVegeBonusDebug();
};

}  // namespace dov
