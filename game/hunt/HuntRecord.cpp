/*
 * Keeps a row for each animal in the save table hunt_record. Counts, weights and big catches are
 * stored through change(), which creates a missing row and updates it in one transaction, so
 * callers need no setup call.
 */
#include "game/hunt/HuntRecord.h"

#include "game/progress/AchievementManager.h"
#include "game/progress/NoteManager.h"

namespace dov {

bool HuntRecord::createNewRecord(int target) {
    return transaction([target] {
        if (!rows<int>("select target_id from hunt_record where target_id=?", target).empty()) return true;
        NoteManager::setNewFlag(NoteTypeTargets, true);
        return write("insert into hunt_record (target_id) values(?)", target);
    });
}

// The values fill the placeholders of the assignment in order; the target comes last, for the
// where clause.
template <class... Values>
bool HuntRecord::change(int target, const std::string& assignment, const Values&... values) {
    return transaction([&] {
        return createNewRecord(target) &&
               write("update hunt_record set " + assignment + " where target_id=?", values..., target);
    });
}

bool HuntRecord::incrementHuntRecord(int target) { return change(target, "hunt_count=hunt_count+1"); }

bool HuntRecord::incrementTrapRecord(int target) { return change(target, "trap_count=trap_count+1"); }

bool HuntRecord::saveWeight(int target, int weight) {
    // With 500 stored, a weight of 300 changes nothing and 700 replaces it.
    return change(target, "max_weight=max(max_weight, ?)", weight);
}

bool HuntRecord::saveBigTargetFlag(int target) {
    return transaction([target] {
        // This must come before the count, or a repeated big catch would raise the achievement
        // again.
        if (didGetBigTarget(target)) return true;
        AchievementManager::count("big_hunt_comp_count");
        return change(target, "did_get_big_target=1");
    });
}

int HuntRecord::read(int target, const std::string& column) {
    return value<int>(0, "select " + column + " from hunt_record where target_id=?", target);
}

bool HuntRecord::dismissNewFlagForNote(int target) {
    return write("update hunt_record set is_new=0 where target_id=?", target);
}

}  // namespace dov
