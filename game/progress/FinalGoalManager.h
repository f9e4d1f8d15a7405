#pragma once

namespace dov {

/// The final goal, after the last restaurant goal, with five targets. Its reward adds the sounds to the
/// collection book, and from then on experience earns tickets.
class FinalGoalManager {
  public:
    enum GoalTarget {
        TargetAllDishes = 0,
        TargetAllBigTargets = 1,
        TargetAllCookingItems = 2,
        TargetAllCostumes = 3,
        TargetAllExtraOrders = 4,
    };

    static bool didFinish(int target);
    static bool didFinishAllTarget();

    static bool didUnlockReward();
    static bool unlockReward();
    static void changeRewardStatusForDebug(bool did);
};

}  // namespace dov
