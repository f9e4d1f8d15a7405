/*
 * Loads a costume's fixed data from the master tables and keeps ownership as a row in the save.
 * The answer to "is it owned" is remembered after the first query, so each method that writes the
 * row must also forget that copy.
 */
#include "game/core/Costume.h"

#include "game/core/CostumeManager.h"
#include "game/core/tables/MasterTable.h"

namespace dov {
namespace {

struct BonusName {
    int id = 0;
    std::string name;
    void read(MasterColumns& columns) { columns("id", id)("name", name); }
};

}  // namespace

void Costume::read(MasterColumns& columns) {
    columns("id", id)("costume_id", costumeId)("name", name)("desc", desc)("unlock_level", unlockLevel);
    columns("costume_type", costumeType)("bonus_type", bonus.type)("bonus_num", bonus.num);
    // The costume's row holds only the bonus type; its name comes from this second table. With no
    // match the name stays empty.
    for (const BonusName& kind : masterTable<BonusName>("costume_bonus_list.json"))
        if (kind.id == bonus.type) bonus.name = kind.name;
}

bool Costume::isOwn() const {
    return owned.get(
        [this] { return !rows<int>("select type_id from costume where type_id=?", id).empty(); });
}

bool Costume::buy() {
    return transaction([this] {
        // Buying an owned costume succeeds without adding a second row.
        if (!isOwn()) write("insert into costume (type_id) values(?)", id);
        owned.forget();
    });
}

void Costume::removeForDebug() {
    write("delete from costume where type_id=?", id);
    owned.forget();
}

bool Costume::isCurrentCostume() const {
    const CostumeManager& wardrobe = *CostumeManager::getInstance();
    // Chef and dog costumes share the same numbers, so the wearer decides which choice to compare.
    // With 3 chosen and 1 worn, only costume 3 counts as current.
    if (costumeType == CostumeManager::chef)
        return costumeId == (wardrobe.isSetNextCostumeIdForChef() ? wardrobe.getNextCostumeIdForChef()
                                                                  : wardrobe.getCurrentCostumeIdForChef());
    return costumeId == (wardrobe.isSetNextCostumeIdForDog() ? wardrobe.getNextCostumeIdForDog()
                                                             : wardrobe.getCurrentCostumeIdForDog());
}

}  // namespace dov
