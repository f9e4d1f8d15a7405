#include "game/core/save/EncryptSQLite.h"

#include <sqlite3.h>

#include <memory>

#include "engine/base/Log.h"
#include "engine/io/Files.h"
#include "engine/io/Settings.h"
#include "game/core/save/ShakeQL.h"
#include "game/core/save/Transaction.h"
#include "game/core/tables/ResourceUtils.h"

namespace dov {
namespace {

constexpr char key[] = DOVRELIN_DATABASE_KEY;
constexpr int keyLength = 32;
static_assert(sizeof key == keyLength + 1);

constexpr char damageKey[] = "DefaultKeySaveWasDamaged";

struct Close {
    void operator()(sqlite3* database) const { sqlite3_close(database); }
};
using Database = std::unique_ptr<sqlite3, Close>;

void execute(const Database& database, const std::string& sql) {
    ShakeQL::validate(sqlite3_exec(database.get(), sql.c_str(), nullptr, nullptr, nullptr));
}

Database openKeyed(const std::string& path, int mode) {
    sqlite3* opened = nullptr;
    const int code = sqlite3_open_v2(path.c_str(), &opened, mode, nullptr);
    Database database(opened);
    ShakeQL::validate(code);
    execute(database, "pragma cipher='aes128cbc'");
    ShakeQL::validate(sqlite3_key(database.get(), key, keyLength));
    // Nobody else works on the save, and without the locks a read takes a hundredth of the time.
    execute(database, "pragma locking_mode=exclusive");
    return database;
}

/// The first value that a question answers, as text.
std::string ask(const Database& database, const char* sql) {
    sqlite3_stmt* statement = nullptr;
    int code = sqlite3_prepare_v2(database.get(), sql, -1, &statement, nullptr);
    std::string answer;
    if (code == SQLITE_OK) code = sqlite3_step(statement);
    if (code == SQLITE_ROW) answer = reinterpret_cast<const char*>(sqlite3_column_text(statement, 0));
    sqlite3_finalize(statement);
    ShakeQL::validate(code);
    return answer;
}

/// 0 when the file can be read and holds a player.
int findDamage(const Database& database) {
    try {
        if (ask(database, "select count(*) from sqlite_master where name='userdata'") != "1")
            return SQLITE_NOTADB;
        return ask(database, "pragma quick_check(1)") == "ok" ? SQLITE_OK : SQLITE_CORRUPT;
    } catch (const ShakeQLError& error) {
        // Anything else (no memory, no right to read) says nothing about the file.
        if (error.code != SQLITE_NOTADB && error.code != SQLITE_CORRUPT) throw;
        return error.code;
    }
}

std::string journalOf(const std::string& path) { return path + "-journal"; }

void discard(const std::string& path) {
    files::remove(path);
    files::remove(journalOf(path));
}

/// Runs the seed script in one transaction.
bool make(const std::string& path) {
    discard(path);
    const std::string script = ResourceUtils::getSQL();
    try {
        if (script.empty()) throw std::runtime_error("the seed script is missing");
        const Database database = openKeyed(path, SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE);
        execute(database, "begin;" + script + "\n;commit");
        return true;
    } catch (const std::runtime_error& error) {
        log::errorOnce(std::string("No save can be made: ") + error.what());
        discard(path);
        return false;
    }
}

/// A journal that was left lying there would be played back into the new file.
bool moveInto(const std::string& fresh, const std::string& path) {
    return files::remove(journalOf(path)) && files::rename(fresh, path);
}

bool makeIfMissing(const std::string& path) {
    if (files::exists(path)) return true;
    const std::string fresh = path + ".new";
    return make(fresh) && moveInto(fresh, path);
}

void setAside(const std::string& path, int damage) {
    std::string aside = path + ".damaged";
    for (int number = 2; files::exists(aside); ++number) aside = path + ".damaged" + std::to_string(number);
    log::error("The save is damaged (" + std::to_string(damage) + "); it is kept as " + aside);
    // First, because the player must also hear of it when the game ends in between.
    settings().set(damageKey, true);
    settings().flush();
    // Together they may still be mended by hand.
    files::rename(journalOf(path), journalOf(aside));
    files::rename(path, aside);
}

/// Either way nothing of the fresh file is left beside the save.
bool replace(const std::string& fresh, const std::string& path) {
    bool isDone = false;
    if (!save::isInTransaction()) {
        ShakeQL::close();
        isDone = moveInto(fresh, path);
        save::raiseGeneration();
    }
    if (!isDone) discard(fresh);
    return isDone;
}

}  // namespace

EncryptSQLite* EncryptSQLite::getInstance() {
    static EncryptSQLite instance;
    return &instance;
}

std::string EncryptSQLite::getDbPath() const { return files::writableFolder() + "data.db"; }

bool EncryptSQLite::makeEncryptDatabase() const { return makeIfMissing(getDbPath()); }

bool EncryptSQLite::restore(const std::string& bytes) const {
    const std::string fresh = getDbPath() + ".new";
    discard(fresh);
    bool isWhole = false;
    try {
        isWhole =
            files::write(fresh, bytes) && findDamage(openKeyed(fresh, SQLITE_OPEN_READWRITE)) == SQLITE_OK;
    } catch (const ShakeQLError& error) {
        log::error(std::string("The new save can't be examined: ") + error.what());
    }
    if (!isWhole) discard(fresh);
    return isWhole && replace(fresh, getDbPath());
}

bool EncryptSQLite::reset() const {
    const std::string fresh = getDbPath() + ".new";
    return make(fresh) && replace(fresh, getDbPath());
}

bool EncryptSQLite::wasDamaged() const { return settings().getBool(damageKey); }

void EncryptSQLite::didTellDamage() const {
    settings().remove(damageKey);
    settings().flush();
}

sqlite3* EncryptSQLite::connect(const std::string& path) const {
    for (const bool isLastTry : {false, true}) {
        if (!makeIfMissing(path)) break;
        Database database = openKeyed(path, SQLITE_OPEN_READWRITE);
        const int damage = findDamage(database);
        if (damage == SQLITE_OK) return database.release();
        if (isLastTry) break;
        database.reset();
        setAside(path, damage);
    }
    throw ShakeQLError(SQLITE_CANTOPEN);
}

}  // namespace dov
