#pragma once

#include <map>
#include <vector>

#include "game/chase/Stage.h"

namespace dov {

/// One game on the farmer's field.
struct VegeBonusData {
    ref<Stage> stage;
    std::vector<int> foodIds;  // each cell with food gets a random one of them
};

/// When the farmer visits the home and offers his field to the dog (about every six hours), and what grows
/// there.
class VegeBonusManager {
  public:
    /// The number of each food, by its id.
    using Harvest = std::map<int, int>;

    static bool canShowVegeBonus();
    static void setNextVegeTime();
    /// A field for the player's rank; its stage is null if the tables have none.
    static VegeBonusData getBonusData();
    /// Puts the harvest into the storehouse, even beyond its capacity.
    static bool storeHarvest(const Harvest& harvest);

    /// For the developers' tools: the farmer is due at once.
    static void enableVegeBonusDebug();
};

}  // namespace dov
