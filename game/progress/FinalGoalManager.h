#pragma once

namespace dov {

/// After the last restaurant goal one remains: to have everything. Its reward opens the sounds of the
/// collection book, and from then on experience beyond the last rank brings tickets.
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
