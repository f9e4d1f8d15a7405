#pragma once

#include "game/hunt/WeightTable.h"

namespace dov {

/// How an animal behaves in a trap: how likely it is caught, how heavy it is then, and how much food it
/// gives.
class TrapTarget {
  public:
    void read(MasterColumns& columns);
    /// Null when the animal never walks into a trap.
    static const TrapTarget* getTrapTarget(int id);

    /// The chance of being caught, in percent.
    int getSuccessProbability() const { return successProbability; }
    /// Decides at random whether the animal is caught. `bonus` is the additional percentage from the trap's
    /// level.
    bool calcSuccess(int bonus) const;

    struct Catch {
        int weight = 0;
        int foodNum = 0;
    };
    Catch calcTargetData() const;

  private:
    int targetId = 0;
    int successProbability = 0;
    WeightTable weights;
};

}  // namespace dov
