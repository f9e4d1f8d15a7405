#pragma once

#include <string>

#include "game/core/save/SQLiteBase.h"

namespace dov {

/// What the player has done with an animal, by its id: catches in hunts and traps, the heaviest one, and
/// whether a big one was among them. All 0 for an animal that was never caught.
class HuntRecord : public SQLiteBase {
  public:
    HuntRecord() = delete;

    /// Its first record marks it as new in the collection book.
    static bool createNewRecord(int target);
    static bool incrementHuntRecord(int target);
    static bool incrementTrapRecord(int target);
    /// Counts only when it is the heaviest so far. In hundredths of a kilogram, like all weights.
    static bool saveWeight(int target, int weight);
    /// Only the first big one of its kind counts, also for the achievement.
    static bool saveBigTargetFlag(int target);

    static int getHuntRecordCount(int target) { return read(target, "hunt_count"); }
    static int getTrapRecordCount(int target) { return read(target, "trap_count"); }
    static int getMaxWeight(int target) { return read(target, "max_weight"); }
    static bool didGetBigTarget(int target) { return read(target, "did_get_big_target") == 1; }

    /// Not yet looked at in the collection book.
    static bool isNewForNote(int target) { return read(target, "is_new") != 0; }
    static bool dismissNewFlagForNote(int target);

  private:
    template <class... Values>
    static bool change(int target, const std::string& assignment, const Values&... values);
    static int read(int target, const std::string& column);
};

}  // namespace dov
