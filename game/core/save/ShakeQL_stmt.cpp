/*
 * Binds the parameters of a borrowed prepared statement and converts its columns by direct SQLite
 * calls, while stepping and returning it go through the Connection.
 */
#include "game/core/save/ShakeQL_stmt.h"

#include <sqlite3.h>

#include <algorithm>
#include <limits>

#include "game/core/save/Connection.h"

namespace dov {

ShakeQL_stmt::~ShakeQL_stmt() {
    // A moved-from object has a null handle, so the statement is given back only once.
    if (statement.handle) Connection::get().giveBack(statement);
}

void ShakeQL_stmt::bind(int64_t value, int index) { sqlite3_bind_int64(statement.handle, index, value); }

void ShakeQL_stmt::bind(const std::string& value, int index) {
    // SQLITE_TRANSIENT makes SQLite copy the text, so the string may be destroyed before step().
    sqlite3_bind_text64(statement.handle, index, value.data(), value.size(), SQLITE_TRANSIENT, SQLITE_UTF8);
}

int ShakeQL_stmt::step() { return Connection::get().step(statement.handle); }

template <class T>
T ShakeQL_stmt::whole(int column) const {
    using Limits = std::numeric_limits<T>;
    // Clamps instead of dropping the upper bits: 3000000000 read as an int gives 2147483647, not a
    // negative number.
    return static_cast<T>(
        std::clamp<int64_t>(sqlite3_column_int64(statement.handle, column), Limits::min(), Limits::max()));
}
// The template's body is visible only here, so each integer type that data_element is used with
// needs a line like this.
template int ShakeQL_stmt::whole<int>(int) const;
template int64_t ShakeQL_stmt::whole<int64_t>(int) const;

std::string ShakeQL_stmt::text(int column) const {
    // Null for an SQL NULL, which becomes an empty string. The text is fetched before its size
    // because fetching may convert the value and thereby change its length.
    const auto* bytes = reinterpret_cast<const char*>(sqlite3_column_text(statement.handle, column));
    return bytes ? std::string(bytes, static_cast<size_t>(sqlite3_column_bytes(statement.handle, column)))
                 : std::string();
}

}  // namespace dov
