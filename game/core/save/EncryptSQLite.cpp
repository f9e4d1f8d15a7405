#include "game/core/save/EncryptSQLite.h"

#include <sqlite3.h>

#include <algorithm>
#include <memory>
#include <vector>

#include "engine/base/Log.h"
#include "engine/io/Files.h"
#include "engine/io/Settings.h"
#include "game/core/save/SaveLock.h"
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

/// Locks the save until the game ends. Returns false if another game uses it.
bool lockSave() { return SaveLock::getInstance()->take(EncryptSQLite::getInstance()->getDbPath() + ".lock"); }

Database openKeyed(const std::string& path, int mode) {
    sqlite3* opened = nullptr;
    const int code = sqlite3_open_v2(path.c_str(), &opened, mode, nullptr);
    Database database(opened);
    ShakeQL::validate(code);
    execute(database, "pragma cipher='aes128cbc'");
    ShakeQL::validate(sqlite3_key(database.get(), key, keyLength));
    // Reads are much faster when SQLite keeps its lock.
    execute(database, "pragma locking_mode=exclusive");
    return database;
}

/// Returns the first column of a query's rows.
std::vector<std::string> ask(const Database& database, const std::string& sql) {
    sqlite3_stmt* statement = nullptr;
    int code = sqlite3_prepare_v2(database.get(), sql.c_str(), -1, &statement, nullptr);
    std::vector<std::string> values;
    while (statement && (code = sqlite3_step(statement)) == SQLITE_ROW)
        values.emplace_back(reinterpret_cast<const char*>(sqlite3_column_text(statement, 0)));
    sqlite3_finalize(statement);
    ShakeQL::validate(code);
    return values;
}

bool isWhole(const Database& database) { return ask(database, "pragma integrity_check(1)").at(0) == "ok"; }

/// Whether a key contains anything but printable ASCII characters. Only damage causes this: a flipped bit
/// garbles 16 bytes of an encrypted page.
bool hasGarbledKey(const Database& database) {
    const std::vector<std::string> questions =
        ask(database,
            R"(select format('select 1 from "%w" not indexed where key glob ''*[^ -~]*'' limit 1', t.name)
               from sqlite_master t, pragma_table_info(t.name) c where t.type='table' and c.name='key')");
    return std::ranges::any_of(questions,
                               [&](const std::string& sql) { return !ask(database, sql).empty(); });
}

/// Rebuilds the indexes, unless a table itself is damaged. On failure the transaction stays open, so that
/// closing the connection leaves the file unchanged.
bool repairIndexes(const Database& database) {
    execute(database, "begin");
    if (hasGarbledKey(database)) return false;
    execute(database, "reindex");
    if (!isWhole(database)) return false;
    execute(database, "commit");
    log::warning("An index of the save was damaged and has been rebuilt");
    return true;
}

/// Returns SQLITE_OK if the file is a save without damage, or with damaged indexes that could be rebuilt.
/// Returns an error code if it is damaged or not a save.
int findDamage(const Database& database) {
    try {
        if (ask(database, "select 1 from sqlite_master where name='userdata'").empty()) return SQLITE_NOTADB;
        return isWhole(database) || repairIndexes(database) ? SQLITE_OK : SQLITE_CORRUPT;
    } catch (const ShakeQLError& error) {
        // Other errors (in use, no memory, no permission) don't mean that the file is damaged.
        for (const int damage : {SQLITE_NOTADB, SQLITE_CORRUPT, SQLITE_CONSTRAINT})
            if (error.code == damage) return damage;
        throw;
    }
}

/// Checks that the save and its journal can be written. Throws on failure.
void checkWritable(const Database& database) {
    execute(database, "begin exclusive; pragma user_version=1; rollback");
}

std::string journalOf(const std::string& path) { return path + "-journal"; }

void discard(const std::string& path) {
    files::remove(path);
    files::remove(journalOf(path));
}

/// Runs the seed script in one transaction. Returns the result code; a failure leaves no file.
int make(const std::string& path) {
    discard(path);
    const std::string script = ResourceUtils::getSQL();
    if (script.empty()) {
        log::errorOnce("Can't create the save: the seed script is missing");
        return SQLITE_ERROR;
    }
    try {
        execute(openKeyed(path, SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE), "begin;" + script + "\n;commit");
        return SQLITE_OK;
    } catch (const ShakeQLError& error) {
        log::errorOnce(std::string("Can't create the save: ") + sqlite3_errstr(error.code));
        discard(path);
        return error.code;
    }
}

/// Removes a leftover journal first, because SQLite would apply it to the new file.
bool moveInto(const std::string& fresh, const std::string& path) {
    return files::remove(journalOf(path)) && files::rename(fresh, path);
}

int makeIfMissing(const std::string& path) {
    if (files::exists(path)) return SQLITE_OK;
    const std::string fresh = path + ".new";
    const int code = make(fresh);
    if (code != SQLITE_OK || moveInto(fresh, path)) return code;
    discard(fresh);
    return SQLITE_CANTOPEN;
}

void setAside(const std::string& path, int damage) {
    std::string aside = path + ".damaged";
    for (int number = 2; files::exists(aside); ++number) aside = path + ".damaged" + std::to_string(number);
    log::error("The save is damaged (" + std::to_string(damage) + "); it is kept as " + aside);
    // Set before the renames, so that the player is told even if the game is killed between them.
    settings().set(damageKey, true);
    settings().flush();
    // The journal is kept too: with it, the save may still be repairable by hand.
    files::rename(journalOf(path), journalOf(aside));
    files::rename(path, aside);
}

/// Writes the bytes to that path and checks that they are a valid save.
EncryptSQLite::Restore examine(const std::string& bytes, const std::string& path) {
    using Restore = EncryptSQLite::Restore;
    discard(path);
    try {
        if (!files::write(path, bytes)) return Restore::failed;
        return findDamage(openKeyed(path, SQLITE_OPEN_READWRITE)) == SQLITE_OK ? Restore::done
                                                                               : Restore::refused;
    } catch (const ShakeQLError& error) {
        log::error(std::string("A copy of a save can't be examined: ") + error.what());
        return Restore::failed;
    }
}

/// Runs `fill` on the fresh file and replaces the save with it, or deletes it if anything fails.
bool fillAndReplace(const std::string& fresh, const std::string& path, const std::function<bool()>& fill) {
    ShakeQL::close();
    save::invalidateCaches();
    bool isFilled = false;
    try {
        const ShakeQL onFreshFile(fresh);
        isFilled = fill();
    } catch (const std::exception& error) {
        log::error(std::string("The new save can't be filled: ") + error.what());
    }
    ShakeQL::close();
    save::invalidateCaches();
    if (isFilled && moveInto(fresh, path)) return true;
    discard(fresh);
    return false;
}

}  // namespace

EncryptSQLite* EncryptSQLite::getInstance() {
    static EncryptSQLite instance;
    return &instance;
}

std::string EncryptSQLite::getDbPath() const { return files::writableFolder() + "data.db"; }

bool EncryptSQLite::makeEncryptDatabase() const {
    return lockSave() && makeIfMissing(getDbPath()) == SQLITE_OK;
}

std::string EncryptSQLite::snapshot() const {
    if (save::isInTransaction() || !transaction([] {})) return {};  // opening applies a leftover journal
    std::string bytes = files::read(getDbPath());
    const std::string copy = getDbPath() + ".new";
    const bool isSound = examine(bytes, copy) == Restore::done;
    discard(copy);
    return isSound ? bytes : std::string();
}

EncryptSQLite::Restore EncryptSQLite::restore(const std::string& bytes,
                                              const std::function<bool()>& prepare) const {
    if (save::isInTransaction() || !lockSave()) return Restore::failed;
    const std::string fresh = getDbPath() + ".new";
    Restore result = examine(bytes, fresh);
    if (result != Restore::done) {
        discard(fresh);
        return result;
    }
    const auto prepareAtOnce = [&] {
        if (prepare && !prepare()) result = Restore::refused;
        return result == Restore::done;
    };
    if (fillAndReplace(fresh, getDbPath(), [&] { return transaction(prepareAtOnce); })) return Restore::done;
    return result == Restore::refused ? result : Restore::failed;
}

bool EncryptSQLite::reset(const std::function<bool()>& fill) const {
    const std::string fresh = getDbPath() + ".new";
    return !save::isInTransaction() && lockSave() && make(fresh) == SQLITE_OK &&
           fillAndReplace(fresh, getDbPath(), fill);
}

bool EncryptSQLite::wasDamaged() const { return settings().getBool(damageKey); }

void EncryptSQLite::didTellDamage() const {
    settings().remove(damageKey);
    settings().flush();
}

sqlite3* EncryptSQLite::connect(const std::string& path) const {
    if (!lockSave()) throw ShakeQLError(SQLITE_BUSY);
    for (const bool isLastTry : {false, true}) {
        ShakeQL::validate(makeIfMissing(path));
        Database database = openKeyed(path, SQLITE_OPEN_READWRITE);
        const int damage = findDamage(database);
        if (damage == SQLITE_OK) {
            checkWritable(database);
            return database.release();
        }
        if (isLastTry) break;
        database.reset();
        setAside(path, damage);
    }
    throw ShakeQLError(SQLITE_CANTOPEN);
}

}  // namespace dov
