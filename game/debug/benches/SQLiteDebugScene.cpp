/*
 * Runs SQL on the save from two list rows, each tied to a free function, so the scene itself keeps
 * no state.
 */
#include "game/debug/benches/SQLiteDebugScene.h"

#include "game/core/save/SQLiteBase.h"

namespace dov {

namespace {

void readDatabaseVersion() {
    SQLiteBase::value<std::string>("", "SELECT value FROM system_data WHERE key=?", "db_version");
}

void addToHomeFloor() {
    constexpr int item = 501;
    constexpr int count = 2;
    // An update changes nothing when item 501 has no row, so this picks an insert then. Both
    // statements bind the count first and the item second.
    const bool isThere =
        !SQLiteBase::rows<int>("select num from home_floor_items where item_id=?", item).empty();
    SQLiteBase::write(isThere ? "update home_floor_items set num=num+? where item_id=?"
                              : "insert into home_floor_items (num, item_id) values(?,?)",
                      count, item);
}

}  // namespace

bool SQLiteDebugScene::init() {
    return DebugListScene::init({{"test1", readDatabaseVersion}, {"test2", addToHomeFloor}}, indexed);
}

}  // namespace dov
