/*
 * Times reading and writing one value of the save, through the game's UserData and through plain
 * SQLite statements. Each function first makes a Save, then measures a loop; on the SQLite side a
 * Statement follows the Save, so it is destroyed first and finalised while the connection is still
 * open.
 */
#include <sqlite3.h>

#include "desktop/DataFolder.h"
#include "engine/io/Files.h"
#include "game/core/UserData.h"
#include "tests/bench/Bench.h"

namespace dov {
namespace {

// A result is the time of the whole loop, not of one read.
constexpr int reads = 100000;
constexpr int writes = 2000;

/// A new player's save. SQLite doesn't wait for the disk, because this wait is equal on both sides and would
/// hide the difference.
class Save {
  public:
    Save() {
        files::setPack("build/pack");
        files::setWritableFolder(folder.path().string());
        UserData::getInstance();
        ShakeQL().execute("pragma synchronous=off");
    }
    // Runs before `folder` is destroyed, so the database is closed first.
    ~Save() { ShakeQL::close(); }

  private:
    const DataFolder folder{"", true};
};

/// A prepared statement that calls SQLite directly, on the game's connection.
class Statement {
  public:
    explicit Statement(const char* sql) { sqlite3_prepare_v2(ShakeQL().getDB(), sql, -1, &handle, nullptr); }
    ~Statement() { sqlite3_finalize(handle); }
    // Null if the SQL can't be prepared; finalising null does nothing.
    sqlite3_stmt* handle = nullptr;
};

double readThroughTheGame() {
    const Save save;
    const UserData& player = *UserData::getInstance();
    return bench::best([&] {
        for (int i = 0; i < reads; ++i) player.getCoin();
    });
}

double readThroughSqlite() {
    const Save save;
    const Statement select("SELECT value FROM userdata WHERE key=?");
    return bench::best([&] {
        for (int i = 0; i < reads; ++i) {
            // SQLITE_TRANSIENT makes SQLite copy the text on each pass.
            sqlite3_bind_text(select.handle, 1, "coin", -1, SQLITE_TRANSIENT);
            sqlite3_step(select.handle);
            sqlite3_column_int(select.handle, 0);
            sqlite3_reset(select.handle);
        }
    });
}

double writeThroughTheGame() {
    const Save save;
    UserData& player = *UserData::getInstance();
    return bench::best([&] {
        for (int i = 0; i < writes; ++i) player.setCoin(i);
    });
}

double writeThroughSqlite() {
    const Save save;
    const Statement replace("REPLACE INTO userdata(key, value) VALUES(?, ?)");
    return bench::best([&] {
        for (int i = 0; i < writes; ++i) {
            sqlite3_bind_text(replace.handle, 1, "coin", -1, SQLITE_TRANSIENT);
            sqlite3_bind_int(replace.handle, 2, i);
            sqlite3_step(replace.handle);
            // Without the reset, binding in the next pass would fail. The bound values survive it
            // and are then replaced.
            sqlite3_reset(replace.handle);
        }
    });
}

BENCH("save-read", readThroughTheGame, readThroughSqlite)
BENCH("save-write", writeThroughTheGame, writeThroughSqlite)

}  // namespace
}  // namespace dov
