/*
 * Combines the cookware's fixed data from the master table with the level stored in the save.
 * getLevel keeps a copy of that level, and changeLevel, through which the level is written, drops
 * the copy so that the next read is fresh.
 */
#include "game/restaurant/CookingItem.h"

#include <algorithm>

#include "game/core/CostumeManager.h"
#include "game/core/tables/MasterTable.h"

namespace dov {

void CookingItem::read(MasterColumns& columns) {
    columns("id", id)("name", name)("cooking_name", cookingName)("levelup_short_pers", shortenings);
}

int CookingItem::getLevel() const {
    return levelNow.get([this] {
        const int stored = value<int>(0, "select level from cooking_item_level where type_id=?", id);
        // An update of the game may have removed levels.
        if (stored > getMaxLevel()) changeLevel(getMaxLevel());
        // stored still holds the value from before the correction, so it is capped here too: 7
        // with a maximum of 5 gives 5.
        return std::min(stored, getMaxLevel());
    });
}

int CookingItem::getShorPer(int level) const {
    constexpr int highest = 99;  // per cent; 100 would leave no cooking time
    // Level 1 uses the first entry. A level above the maximum makes at() throw.
    const int own = level < 1 ? 0 : shortenings.at(level - 1);
    const int costumes = CostumeManager::getInstance()->getCurrentBonusNum(CostumeManager::shorterCooking);
    return std::min(own + costumes, highest);
}

bool CookingItem::levelup() {
    return transaction([this] { return getLevel() < getMaxLevel() && changeLevel(getLevel() + 1); });
}

void CookingItem::leveldownForDebug() {
    if (getLevel() > 1) changeLevel(getLevel() - 1);
}

bool CookingItem::changeLevel(int level) const {
    const bool isStored = write("replace into cooking_item_level (type_id, level) values(?,?)", id, level);
    levelNow.forget();
    return isStored;
}

}  // namespace dov
