/*
 * Reads and writes single values by key, passing the SQL prepared in the constructor to the
 * header's templates, which turn database errors into fallbacks or false.
 */
#include "game/core/save/SQLiteBase.h"

#include <algorithm>

#include "game/core/save/EncryptSQLite.h"

namespace dov {

std::string SQLiteBase::getDbPath() const { return EncryptSQLite::getInstance()->getDbPath(); }

ShakeQL SQLiteBase::open() { return ShakeQL(); }

int SQLiteBase::getValueForKey(const std::string& key, int fallback) const {
    return value<int>(fallback, readValue, key);
}

int64_t SQLiteBase::getTimeForKey(const std::string& key) const { return value<int64_t>(0, readValue, key); }

std::string SQLiteBase::getTextForKey(const std::string& key) const {
    return value<std::string>({}, readValue, key);
}

bool SQLiteBase::setValueForKey(const std::string& key, int64_t value) const {
    return write(writeValue, key, value);
}

bool SQLiteBase::changeValueForKey(const std::string& key, int64_t amount, int fallback, int64_t lowest,
                                   int64_t highest) const {
    // A failed read marks the transaction as failed, and the connection then rejects the write, so
    // the fallback never replaces a stored value.
    return transaction([&] {
        // The sum is 64 bits wide before clamping: 8 plus 5 with a highest of 10 stores 10.
        return setValueForKey(key, std::clamp(getValueForKey(key, fallback) + amount, lowest, highest));
    });
}

bool SQLiteBase::setTextForKey(const std::string& key, const std::string& value) const {
    return write(writeValue, key, value);
}

}  // namespace dov
