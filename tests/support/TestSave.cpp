/*
 * Gives tests a fresh save, a readable copy of its rows, and ways to make reads or writes of the
 * database fail. Starting anew means that the managers are deleted and the settings loaded again,
 * while the folder stays.
 */
#include "tests/support/TestSave.h"

#include <gtest/gtest.h>

#include <cstdlib>

#include "engine/base/Format.h"
#include "engine/base/Instance.h"
#include "engine/io/Files.h"
#include "engine/io/Settings.h"
#include "game/core/save/SQLiteBase.h"
#include "tests/support/SavedRows.h"

namespace dov {

// The first query writes one query per table, such as "select quote(key)||quote(value) from t",
// and the second step runs them. quote() keeps a null apart from the text 'NULL', and the sorting
// makes the order of storage irrelevant.
std::string savedRows() {
    const auto questions = SQLiteBase::rows<std::string>(
        "select 'select ' || group_concat('quote(' || c.name || ')', '||') || ' from ' || t.name"
        " from sqlite_master t, pragma_table_info(t.name) c where t.type='table' group by t.name");
    std::string all;
    for (const std::string& question : questions)
        for (const std::string& row : SQLiteBase::rows<std::string>(question + " order by 1"))
            all += row + "\n";
    return all;
}

TestSave::TestSave() {
    files::setPack(std::getenv("DOVRELIN_PACK"));
    files::setSearchPaths({});
    restart();
}

TestSave::~TestSave() {
    instances::clear();
    settings().removeAll();
}

void TestSave::restart() {
    instances::clear();
    settings().load();
}

UnreadableTable::UnreadableTable(const std::string& table) : name(table) {
    // The smallest 64-bit integer has no positive counterpart, so SQLite's abs() raises an error
    // when `value` is read. The trigger passes inserts on to the renamed table.
    ShakeQL().execute(
        format("alter table %s rename to hidden;"
               "create view %s as select key, abs(-9223372036854775807 - 1) as value from hidden;"
               "create trigger pass instead of insert on %s begin"
               " replace into hidden (key, value) values (new.key, new.value); end",
               name, name, name));
}

UnreadableTable::~UnreadableTable() {
    // The view goes first because it occupies the table's name. Its trigger disappears with it.
    ShakeQL().execute(format("drop view %s; alter table hidden rename to %s", name, name));
}

// An operation with three writes runs four times: writes 1 to 3 fail in turn, and in the fourth
// run nothing fails and the rows have to differ.
void failEachWrite(const std::function<void()>& operation, const std::function<bool()>& isUntouched) {
    constexpr int enough = 1000;
    const std::string rows = savedRows();
    for (int number = 1; number < enough; ++number) {
        ShakeQL::failWrite(number);
        operation();
        const bool didFail = ShakeQL::didFailWrite();
        ShakeQL::failWrite(0);
        if (!didFail) {
            EXPECT_NE(savedRows(), rows) << "the operation stores nothing";
            return;
        }
        SCOPED_TRACE(testing::Message() << "after write " << number << " failed");
        EXPECT_TRUE(isUntouched());
        EXPECT_EQ(savedRows(), rows);
    }
    FAIL() << "the operation never ends";
}

}  // namespace dov
