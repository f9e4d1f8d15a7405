/*
 * Gives the game access to one shared Connection. Constructing a ShakeQL opens it if necessary and
 * the other calls forward to it, so the objects themselves can be short-lived. A failure to open
 * is recorded for transactions and for SaveWatch before it is thrown on.
 */
#include "game/core/save/ShakeQL.h"

#include <sqlite3.h>

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "game/core/save/Connection.h"
#include "game/core/save/EncryptSQLite.h"
#include "game/core/save/SaveWatch.h"
#include "game/core/save/Transaction.h"

namespace dov {

ShakeQLError::ShakeQLError(int resultCode)
    : std::runtime_error(format("SQLite validation error: result code is %d", resultCode)),
      code(resultCode) {}

ShakeQL::ShakeQL() {
    // Creates a temporary object whose constructor opens the shared connection, which stays open
    // after the temporary is gone.
    if (!Connection::get().isOpen()) ShakeQL(EncryptSQLite::getInstance()->getDbPath());
}

ShakeQL::ShakeQL(const std::string& path) {
    // An open connection wins and the path is ignored: close() must come first to switch to
    // another file.
    if (Connection::get().isOpen()) return;
    try {
        Connection::get().open(EncryptSQLite::getInstance()->connect(path));
    } catch (const ShakeQLError& error) {
        log::errorOnce(std::string("The save can't be opened: ") + sqlite3_errstr(error.code));
        // Inside a transaction this makes the whole transaction fail; outside, it makes cached
        // copies be read again.
        save::markFailed();
        SaveWatch::getInstance()->didFail(error.code);
        throw;
    }
}

sqlite3* ShakeQL::getDB() const { return Connection::get().getHandle(); }

ShakeQL_stmt ShakeQL::prepare(const std::string& sql) const {
    return ShakeQL_stmt(Connection::get().take(sql));
}

void ShakeQL::execute(const std::string& sql) const { Connection::get().execute(sql); }

int ShakeQL::validate(int code) {
    // Every other code, such as SQLITE_BUSY (5), becomes an exception, so callers only have to
    // tell a row from the end.
    if (code != SQLITE_OK && code != SQLITE_ROW && code != SQLITE_DONE) throw ShakeQLError(code);
    return code;
}

void ShakeQL::close() { Connection::get().close(); }

void ShakeQL::failWrite(int number) { Connection::get().failWrite(number); }

bool ShakeQL::didFailWrite() { return Connection::get().didFailWrite(); }

}  // namespace dov
