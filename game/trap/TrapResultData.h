#pragma once

#include "engine/base/Instance.h"
#include "game/core/save/SavedValues.h"

namespace dov {

/// The next result of the installed trap. It is decided when the trap is set, and shown when the player
/// checks the trap.
class TrapResultData : public Instance<TrapResultData>, public SQLiteBase {
  public:
    static constexpr int nothingPending = -1;

    TrapResultData() : SQLiteBase("trap_result") {}

    /// The check hours are counted from this time.
    SAVED_TIME(LastCheckTime, "last_check_time")
    /// The number of the check hour at which the result is due; 0 means at once.
    SAVED_VALUE(TryCount, "try_count", 0, nothingPending, most)
    SAVED_VALUE(ResultWeight, "result_weight", 0, 0, most)
    /// The number of pieces of food, or of dia.
    SAVED_VALUE(ResultFoodNumWOBonus, "result_food", 0, 0, most)
    SAVED_VALUE(TargetId, "target_id", 0, 0, most)
    SAVED_VALUE(IsBigTarget, "is_big_target", 0, 0, 1)
    bool isBigTarget() const { return getIsBigTarget() == 1; }
};

}  // namespace dov
