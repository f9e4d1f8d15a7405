#pragma once

#include <string>
#include <unordered_map>

#include "game/core/save/ShakeQL_stmt.h"

struct sqlite3;

namespace dov {

/// The open database connection that ShakeQL and its statements share, with a cache of prepared statements.
class Connection {
  public:
    static Connection& get();

    bool isOpen() const { return handle != nullptr; }
    sqlite3* getHandle() const { return handle; }
    void open(sqlite3* keyed);
    void close();

    PreparedStatement take(const std::string& sql);
    void giveBack(PreparedStatement statement);
    int step(sqlite3_stmt* statement);
    void execute(const std::string& sql);

    void failWrite(int number) {
        writesUntilFailure = number;
        hasFailed = false;
    }
    bool didFailWrite() const { return hasFailed; }
    /// Throws when the running transaction has failed already, or when a test makes this write fail.
    void admitWrite(const char* sql);

  private:
    /// Logs a failure, marks the running transaction as failed and throws.
    void check(int code, const char* sql) const;

    sqlite3* handle = nullptr;
    using Texts = std::unordered_map<std::string, IdleStatements>;
    Texts idle;
    Texts::value_type* latest = nullptr;  // the same query often runs twice in a row
    // Total row changes before the current transaction; only updated while writes fail.
    int64_t changesBefore = 0;
    int writesUntilFailure = 0;
    bool hasFailed = false;
};

}  // namespace dov
