/*
 * Reads and raises the item counts in the table that getTableName() names.
 */
#include "game/home/FloorItems.h"

#include "game/home/HomeItemCommiter.h"
#include "game/home/JunkItemManager.h"

namespace dov {

std::vector<HomeItemId> FloorItems::getHomeItems() const {
    std::vector<HomeItemId> items;
    for (const auto& [id, num] :
         rows<int, int>("select item_id, num from " + getTableName() + " where num>0"))
        if (HomeItemCommiter::isKnown(id)) items.push_back({id, num});
    return items;
}

bool FloorItems::increaseItem(HomeItemId item) const {
    // The "any" id is only a request: a concrete random treasure replaces it before the write, and
    // without one nothing is stored.
    if (item.id == HomeItemId::anyJunkItem) {
        const JunkItem* junk = JunkItemManager::getInstance()->getJunkItemRandomlyForAutoBonus();
        if (!junk) return false;
        item.id = HomeItemId::ofJunkItem(junk->getId());
    }
    // Adds to an existing row, so 3 held plus 2 new gives 5.
    return write("insert into " + getTableName() +
                     " (item_id, num) values(?,?) on conflict(item_id) do update set num=num+excluded.num",
                 item.id, item.num);
}

}  // namespace dov
