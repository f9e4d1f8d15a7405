#include "game/core/save/Connection.h"

#include <sqlite3.h>

#include <utility>

#include "engine/base/Instance.h"
#include "engine/base/Log.h"
#include "game/core/save/SaveWatch.h"
#include "game/core/save/ShakeQL.h"
#include "game/core/save/Transaction.h"

namespace dov {

Connection& Connection::get() {
    static Connection instance;
    return instance;
}

void Connection::open(sqlite3* keyed) {
    handle = keyed;
    instances::add([] { get().close(); });
}

void Connection::close() {
    latest = nullptr;
    for (const auto& [sql, statements] : std::exchange(idle, {}))
        for (sqlite3_stmt* statement : statements) sqlite3_finalize(statement);
    // A statement that is still in use keeps the old connection open until it is finalized.
    sqlite3_close_v2(std::exchange(handle, nullptr));
}

PreparedStatement Connection::take(const std::string& sql) {
    if (!latest || latest->first != sql) latest = &*idle.try_emplace(sql).first;
    IdleStatements& home = latest->second;
    if (home.empty()) {
        sqlite3_stmt* made = nullptr;
        check(sqlite3_prepare_v3(handle, sql.c_str(), -1, SQLITE_PREPARE_PERSISTENT, &made, nullptr),
              sql.c_str());
        return {made, &home};
    }
    sqlite3_stmt* waiting = home.back();
    home.pop_back();
    return {waiting, &home};
}

void Connection::giveBack(PreparedStatement statement) {
    if (sqlite3_db_handle(statement.handle) != handle) {
        sqlite3_finalize(statement.handle);  // the connection that cached it was closed
        return;
    }
    sqlite3_reset(statement.handle);
    statement.home->push_back(statement.handle);
}

int Connection::step(sqlite3_stmt* statement) {
    if ((writesUntilFailure > 0 || save::hasFailed()) && !sqlite3_stmt_readonly(statement))
        admitWrite(sqlite3_sql(statement));
    SaveWatch& watch = *SaveWatch::getInstance();
    const auto isCommitted = [this] { return handle && sqlite3_get_autocommit(handle) != 0; };
    if (watch.isFailing() && isCommitted()) changesBefore = sqlite3_total_changes64(handle);
    const int code = sqlite3_step(statement);
    if (code != SQLITE_ROW && code != SQLITE_DONE) check(code, sqlite3_sql(statement));
    // Only changed rows prove that writing works again: an empty transaction succeeds on a full disk, too.
    if (watch.isFailing() && isCommitted() && sqlite3_total_changes64(handle) != changesBefore)
        watch.didStore();
    return code;
}

void Connection::execute(const std::string& sql) {
    admitWrite(sql.c_str());
    check(sqlite3_exec(handle, sql.c_str(), nullptr, nullptr, nullptr), sql.c_str());
}

void Connection::admitWrite(const char* sql) {
    // After a failure SQLite may have ended the transaction, and a further write would be stored on its own.
    if (save::hasFailed()) throw ShakeQLError(SQLITE_ABORT);
    if (writesUntilFailure > 0 && --writesUntilFailure == 0) {
        hasFailed = true;
        log::info(std::string("Simulated write failure: ") + sql);
        save::markFailed();
        SaveWatch::getInstance()->didFail(SQLITE_FULL);
        throw ShakeQLError(SQLITE_FULL);
    }
}

void Connection::check(int code, const char* sql) const {
    if (code == SQLITE_OK) return;
    log::error(std::string("Database error: ") + sqlite3_errmsg(handle) + " (" + std::to_string(code) +
               ") in " + sql);
    save::markFailed();
    SaveWatch::getInstance()->didFail(code);
    ShakeQL::validate(code);
}

}  // namespace dov
