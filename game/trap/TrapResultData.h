#pragma once

#include "engine/base/Instance.h"
#include "game/core/save/SavedValues.h"

namespace dov {

/// What the installed trap will bring. It is rolled when the trap is set, and told when the player comes to
/// look.
class TrapResultData : public Instance<TrapResultData>, public SQLiteBase {
  public:
    static constexpr int nothingPending = -1;

    TrapResultData() : SQLiteBase("trap_result") {}

    /// The check hours are counted from here.
    SAVED_TIME(LastCheckTime, "last_check_time")
    /// At which of them the result is due; 0 is at once.
    SAVED_VALUE(TryCount, "try_count", 0, nothingPending, most)
    SAVED_VALUE(ResultWeight, "result_weight", 0, 0, most)
    /// Of the animal's food, or of the dia.
    SAVED_VALUE(ResultFoodNumWOBonus, "result_food", 0, 0, most)
    SAVED_VALUE(TargetId, "target_id", 0, 0, most)
    SAVED_VALUE(IsBigTarget, "is_big_target", 0, 0, 1)
    bool isBigTarget() const { return getIsBigTarget() == 1; }
};

}  // namespace dov
