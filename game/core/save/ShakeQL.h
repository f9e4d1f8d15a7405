#pragma once

#include <stdexcept>
#include <string>

#include "game/core/save/ShakeQL_stmt.h"

struct sqlite3;

namespace dov {

class ShakeQLError : public std::runtime_error {
  public:
    explicit ShakeQLError(int resultCode);
    const int code;
};

/// Access to the process's only connection to the save. It has no state: create one where you need it, or use
/// the helpers of SQLiteBase. Main thread only.
class ShakeQL {
  public:
    /// Opens the connection if it isn't open yet, to the player's save or to the given file.
    ShakeQL();
    explicit ShakeQL(const std::string& path);

    sqlite3* getDB() const;
    /// Prepared statements are cached by their SQL.
    ShakeQL_stmt prepare(const std::string& sql) const;
    /// Runs one or more statements that return no rows.
    void execute(const std::string& sql) const;

    /// Returns 0 (done), 100 (a row) and 101 (no more rows), and throws at any other code.
    static int validate(int code);

    /// Ends the connection; the next ShakeQL opens it again.
    static void close();

    /// For tests: makes one of the next writes fail as on a full disk. 1 is the next write; the begin
    /// and the commit of an outermost transaction count as writes, too. 0 switches this off.
    static void failWrite(int number);
    /// Whether the write chosen by `failWrite` has been attempted.
    static bool didFailWrite();
};

}  // namespace dov
