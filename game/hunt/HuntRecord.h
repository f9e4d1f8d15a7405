#pragma once

#include <string>

#include "game/core/save/SQLiteBase.h"

namespace dov {

/// The player's record for each animal: the number of catches in hunts and traps, the heaviest catch, and
/// whether a big one was among them. All values are 0 for an animal that was never caught.
class HuntRecord : public SQLiteBase {
  public:
    HuntRecord() = delete;

    /// Does nothing if the animal has a record. A new record is marked as new in the collection book.
    static bool createNewRecord(int target);
    static bool incrementHuntRecord(int target);
    static bool incrementTrapRecord(int target);
    /// Stores the weight if it is the heaviest so far. All weights are in hundredths of a kilogram.
    static bool saveWeight(int target, int weight);
    /// Stores a big catch. Only the first one of each animal counts for the achievement.
    static bool saveBigTargetFlag(int target);

    static int getHuntRecordCount(int target) { return read(target, "hunt_count"); }
    static int getTrapRecordCount(int target) { return read(target, "trap_count"); }
    static int getMaxWeight(int target) { return read(target, "max_weight"); }
    static bool didGetBigTarget(int target) { return read(target, "did_get_big_target") == 1; }

    /// Whether the collection book marks the animal as new.
    static bool isNewForNote(int target) { return read(target, "is_new") != 0; }
    static bool dismissNewFlagForNote(int target);

  private:
    template <class... Values>
    static bool change(int target, const std::string& assignment, const Values&... values);
    static int read(int target, const std::string& column);
};

}  // namespace dov
