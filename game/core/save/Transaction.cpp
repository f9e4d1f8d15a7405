#include "game/core/save/Transaction.h"

#include <sqlite3.h>

#include <utility>
#include <vector>

#include "engine/base/Guarded.h"
#include "game/core/save/Connection.h"
#include "game/core/save/SQLiteBase.h"

namespace dov {
namespace {

uint64_t currentGeneration = 1;
int depth = 0;
bool failed = false;
std::vector<std::function<void()>> tasks;

void run(const std::string& sql) { SQLiteBase::open().prepare(sql).step(); }

bool begin() {
    if (failed) return false;
    try {
        // IMMEDIATE takes the lock now, so that no later write finds the save busy.
        run(depth == 0 ? "BEGIN IMMEDIATE" : "SAVEPOINT nested");
        return true;
    } catch (const ShakeQLError&) {
        return false;
    }
}

bool commit() {
    try {
        if (depth == 0) Connection::get().admitWrite("COMMIT");
        run(depth == 0 ? "COMMIT" : "RELEASE nested");
        return true;
    } catch (const ShakeQLError&) {
        return false;
    }
}

void rollBack(size_t tasksBefore) {
    tasks.resize(tasksBefore);
    sqlite3* database = Connection::get().getHandle();
    // After some failures the database has rolled back by itself.
    if (database && !sqlite3_get_autocommit(database))
        sqlite3_exec(database, depth == 0 ? "ROLLBACK" : "ROLLBACK TO nested; RELEASE nested", nullptr,
                     nullptr, nullptr);
    if (depth == 0) failed = false;
    save::invalidateCaches();
}

}  // namespace

namespace save {

bool runTransaction(const std::function<bool()>& operation) {
    if (!begin()) return false;
    const size_t tasksBefore = tasks.size();
    bool isDone = false;
    ++depth;
    try {
        isDone = operation();
    } catch (const ShakeQLError&) {
        // The failed call has already marked the transaction as failed.
    } catch (...) {
        --depth;
        rollBack(tasksBefore);
        throw;
    }
    --depth;
    if (!isDone || failed || !commit()) {
        rollBack(tasksBefore);
        return false;
    }
    if (depth == 0)
        for (const auto& task : std::exchange(tasks, {})) guarded(task);
    return true;
}

uint64_t generation() { return currentGeneration; }

void invalidateCaches() { ++currentGeneration; }

void markFailed() {
    failed = depth > 0;
    // Outside a transaction nothing is rolled back, but caches must not keep the result of a failed read.
    if (!failed) invalidateCaches();
}

bool hasFailed() { return failed; }

bool isInTransaction() { return depth > 0; }

}  // namespace save

void afterCommit(std::function<void()> task) {
    if (depth == 0) {
        task();
    } else {
        tasks.push_back(std::move(task));
    }
}

}  // namespace dov
