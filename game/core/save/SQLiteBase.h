#pragma once

#include <string>
#include <vector>

#include "game/core/save/ShakeQL.h"
#include "game/core/save/Transaction.h"

namespace dov {

/// The base of classes that store something in the save: helpers for SQL statements, and the values of a
/// key/value table. A failed read returns the fallback, a failed write `false`; the cause is logged.
class SQLiteBase {
  public:
    explicit SQLiteBase(const std::string& table = {})
        : tableName(table),
          readValue("SELECT value FROM " + table + " WHERE key=?"),
          writeValue("REPLACE INTO " + table + "(key, value) VALUES(?, ?)") {}

    const std::string& getTableName() const { return tableName; }
    std::string getDbPath() const;
    /// Access to the open connection; throws when the save can't be opened.
    static ShakeQL open();

    /// A value of this object's key/value table.
    int getValueForKey(const std::string& key, int fallback = 0) const;
    bool setValueForKey(const std::string& key, int64_t value) const;
    /// Adds to a value, within the limits. A value that can't be read is not overwritten.
    bool changeValueForKey(const std::string& key, int64_t amount, int fallback, int64_t lowest,
                           int64_t highest) const;
    int64_t getTimeForKey(const std::string& key) const;
    std::string getTextForKey(const std::string& key) const;
    bool setTextForKey(const std::string& key, const std::string& value) const;

    /// All rows of a query, as tuples of the given types, or as plain values for one type:
    ///
    ///     for (const auto& [id, level] : rows<int, int>("select type_id, level from traps")) …
    template <class... T, class... Values>
    static auto rows(const std::string& sql, const Values&... values) {
        decltype(open().prepare(sql).data<T...>()) found;
        attempt([&] {
            ShakeQL_stmt statement = open().prepare(sql);
            statement.bindAll(values...);
            found = statement.data<T...>();
        });
        return found;
    }
    /// The first column of the first row, or the fallback if there is none.
    template <class T, class... Values>
    static T value(T fallback, const std::string& sql, const Values&... values) {
        attempt([&] {
            ShakeQL_stmt statement = open().prepare(sql);
            statement.bindAll(values...);
            if (statement.step() == ShakeQL_stmt::rowIsReady) fallback = statement.data_element<T>(0);
        });
        return fallback;
    }
    /// Runs a statement that changes rows; false when it failed.
    template <class... Values>
    static bool write(const std::string& sql, const Values&... values) {
        return attempt([&] {
            ShakeQL_stmt statement = open().prepare(sql);
            statement.bindAll(values...);
            statement.step();
        });
    }

  private:
    template <class Work>
    static bool attempt(Work work) {
        try {
            work();
            return true;
        } catch (const ShakeQLError&) {
            return false;  // already logged
        }
    }

    std::string tableName;
    // The SQL is built only once, because every read and write of a value uses it.
    std::string readValue;
    std::string writeValue;
};

}  // namespace dov
