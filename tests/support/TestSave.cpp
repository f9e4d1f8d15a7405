#include "tests/support/TestSave.h"

#include <gtest/gtest.h>

#include <cstdlib>

#include "engine/base/Format.h"
#include "engine/base/Instance.h"
#include "engine/io/Files.h"
#include "engine/io/Settings.h"
#include "game/core/ShakeQL.h"

namespace dov {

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
    ShakeQL().execute(
        format("alter table %s rename to hidden;"
               "create view %s as select key, abs(-9223372036854775807 - 1) as value from hidden;"
               "create trigger pass instead of insert on %s begin"
               " replace into hidden (key, value) values (new.key, new.value); end",
               name, name, name));
}

UnreadableTable::~UnreadableTable() {
    ShakeQL().execute(format("drop view %s; alter table hidden rename to %s", name, name));
}

void failEachWrite(const std::function<void()>& deed, const std::function<bool()>& isUntouched) {
    constexpr int enough = 1000;
    for (int number = 1; number < enough; ++number) {
        ShakeQL::failWrite(number);
        deed();
        const bool didFail = ShakeQL::didFailWrite();
        ShakeQL::failWrite(0);
        if (!didFail) {
            EXPECT_GT(number, 1) << "the deed writes nothing";
            return;
        }
        EXPECT_TRUE(isUntouched()) << "after write " << number << " failed";
    }
    FAIL() << "the deed never ends";
}

}  // namespace dov
