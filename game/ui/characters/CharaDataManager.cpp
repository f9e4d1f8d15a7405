/*
 * Finds a character by id in characters.json, with the name read from the column that LangManager
 * gives for the language. The first matching row wins.
 */
#include "game/ui/characters/CharaDataManager.h"

#include "game/app/LangManager.h"
#include "game/core/tables/MasterTable.h"

namespace dov {

void CharaDataManager::CharaData::read(MasterColumns& columns) {
    columns("id", id)(LangManager::getLocalizedKey("name").c_str(), name);
}

CharaDataManager::CharaData CharaDataManager::getCharaData(int id) const {
    for (const CharaData& each : masterTable<CharaData>("characters.json")) {
        if (each.id == id) return each;
    }
    return {};
}

}  // namespace dov
