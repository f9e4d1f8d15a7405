/*
 * Reads and writes single rows of the key and value table that `tableName` names, and can start
 * the whole save anew.
 */
#include "game/core/SQLiteBase.h"

#include "game/core/EncryptSQLite.h"
#include "game/core/UserData.h"

namespace dov {

std::string SQLiteBase::getDbPath() const {
    return EncryptSQLite::getInstance()->getDbPath();
}

ShakeQL SQLiteBase::open() {
    return ShakeQL();
}

int SQLiteBase::getValueForKey(const std::string& key, int fallback) const {
    // The key is bound as a parameter, but SQL can't bind a table name, so that is joined into the
    // text.
    return value<int>(fallback, "SELECT value FROM " + tableName + " WHERE key=?", key);
}

int64_t SQLiteBase::getTimeForKey(const std::string& key) const {
    return value<int64_t>(0, "SELECT value FROM " + tableName + " WHERE key=?", key);
}

std::string SQLiteBase::getTextForKey(const std::string& key) const {
    return value<std::string>({}, "SELECT value FROM " + tableName + " WHERE key=?", key);
}

bool SQLiteBase::setValueForKey(const std::string& key, int64_t value) const {
    // REPLACE inserts a new row in place of one with the same unique key.
    return write("REPLACE INTO " + tableName + "(key, value) VALUES(?, ?)", key, value);
}

bool SQLiteBase::setTextForKey(const std::string& key, const std::string& value) const {
    return write("REPLACE INTO " + tableName + "(key, value) VALUES(?, ?)", key, value);
}

bool SQLiteBase::resetDatabase() {
    // The starting values are written only if the reset succeeded.
    return EncryptSQLite::getInstance()->reset() && UserData::getInstance()->resetData();
}

}  // namespace dov
