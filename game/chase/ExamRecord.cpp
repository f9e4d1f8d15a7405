/*
 * Keeps the two flags of an exam in the table that the constructor was given. Both setters go
 * through store, which makes sure that a row exists before it updates it.
 */
#include "game/chase/ExamRecord.h"

namespace dov {

bool ExamRecord::isNew() const {
    // Without a row, max gives null and coalesce turns it into 1, so an exam that was never begun
    // counts as new.
    return value(0, "select coalesce(max(is_new), 1) from " + getTableName() + " where arena_id=?", id) == 1;
}

bool ExamRecord::isCleared() const {
    return value(1, "select coalesce(max(is_cleared), 0) from " + getTableName() + " where arena_id=?", id) ==
           1;
}

bool ExamRecord::setIsNewOff() { return store("is_new=0"); }

bool ExamRecord::clearOnce(const std::function<bool()>& pay) {
    // The order matters: `pay` runs last, only if the flag was still unset and has just been
    // written.
    return transaction([&] { return !isCleared() && store("is_cleared=1") && pay(); });
}

bool ExamRecord::store(const std::string& assignment) {
    const std::string& table = getTableName();
    return transaction([&] {
        // Some exam tables have no unique key, so "insert or ignore" would add a second row.
        const bool hasRow = value(0, "select count(*) from " + table + " where arena_id=?", id) > 0;
        if (!hasRow) write("insert into " + table + " (arena_id) values(?)", id);
        write("update " + table + " set " + assignment + " where arena_id=?", id);
    });
}

}  // namespace dov
