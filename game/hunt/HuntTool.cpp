/*
 * Joins a tool's fixed data from the master table with the player's row in the save. Getters read
 * a kept copy of that row, and writes drop the copy. A missing row means that the tool is not
 * owned.
 */
#include "game/hunt/HuntTool.h"

#include <algorithm>

#include "game/core/tables/MasterTable.h"

namespace dov {

void HuntTool::read(MasterColumns& columns) {
    columns("id", id)("name", name)("desc", desc)("unlock_level", unlockLevel)("is_world_mode", isWorldMode);
    columns("powerup_num", bonusNums)("powerup_freq", bonusFreqs);
}

const HuntTool::Stored& HuntTool::stored() const {
    return copy.get([this] {
        const auto found = rows<int, int, int>(
            "select level, is_new, hunt_count from " + getTableName() + " where type_id=?", id);
        if (found.empty()) return Stored();
        const auto& [level, isNew, huntCount] = found[0];
        return Stored{level, isNew != 0, huntCount};
    });
}

template <class... Values>
bool HuntTool::change(const std::string& assignment, const Values&... values) {
    const bool isStored =
        write("update " + getTableName() + " set " + assignment + " where type_id=?", values..., id);
    // Without this, getters would go on returning the values from before the write.
    copy.forget();
    return isStored;
}

bool HuntTool::levelup() {
    return transaction([this] {
        // An owned tool only gains a level. The first purchase inserts the row, and columns other
        // than type_id take the table's defaults.
        if (isOwn()) return change("level=level+1");
        NoteManager::setNewFlag(noteType, true);
        copy.forget();
        return write("insert into " + getTableName() + " (type_id) values(?)", id);
    });
}

int HuntTool::bonusOf(const std::vector<int>& bonuses, int level) {
    if (level < 0 || bonuses.empty()) return 0;
    // Levels past the end keep the last bonus: with {1, 2, 4}, level 1 gives 2 and level 7 gives
    // 4.
    return bonuses[std::min<size_t>(level, bonuses.size() - 1)];
}

int HuntTool::increamentHuntCount() {
    change("hunt_count=hunt_count+1");
    return getHuntCount();
}

bool HuntTool::changeHuntCount(int count) { return change("hunt_count=?", count); }

bool HuntTool::dismissNewFlagForNote() { return change("is_new=0"); }

}  // namespace dov
