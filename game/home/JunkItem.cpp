/*
 * Keeps the player's count of one kind of junk item in the table junk_items, with a copy in
 * memory. stored() fills the copy on demand, and the methods that write drop it first. A row
 * exists from the first item on and stays when the count returns to 0, which is how a first find
 * is told from a later one.
 */
#include "game/home/JunkItem.h"

#include "engine/base/Format.h"
#include "game/core/OtherParameter.h"
#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"
#include "game/home/Events.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/NoteManager.h"

namespace dov {

void JunkItem::read(MasterColumns& columns) {
    columns("id", id)("name", name)("desc", desc)("freq", freq)("freq_auto", freqAuto);
}

const JunkItem::Stored& JunkItem::stored() const {
    return copy.get([this] {
        const auto found = rows<int, int>("select num, is_new from junk_items where type_id=?", id);
        // No row means never owned, which differs from a row with num 0.
        if (found.empty()) return Stored();
        const auto& [num, isNew] = found[0];
        return Stored{true, num, isNew != 0};
    });
}

int JunkItem::increaseNum(int count) {
    transaction([&] {
        AchievementManager::count(getKeyname(), count);
        // Has to be read before updateNum(), which creates the row and would make each find look
        // like a later one.
        const bool isFirst = !stored().wasOwned;
        updateNum(getCurrentNum() + count);
        if (!isFirst) return;
        const int bonus = OtherParameter::getInstance()->getFirstJunkItemBonusDiaNum();
        UserData::getInstance()->increaseDia(bonus, true);
        afterCommit([this] { events::junkItemNewOneGet.send({id}); });
    });
    return getCurrentNum();
}

bool JunkItem::updateNum(int num) {
    return transaction([&] {
        if (!stored().wasOwned) NoteManager::setNewFlag(NoteTypeJunkItems, true);
        copy.forget();
        // On conflict only num changes, so an item that was already looked at in the book isn't
        // marked as new again.
        return write(
            "insert into junk_items (type_id, num) values(?,?) "
            "on conflict(type_id) do update set num=excluded.num",
            id, num);
    });
}

std::string JunkItem::getKeyname() const { return format("dog_junk_item_%d_count", id); }

bool JunkItem::dismissNewFlagForNote() {
    copy.forget();
    return write("update junk_items set is_new=0 where type_id=?", id);
}

}  // namespace dov
