#pragma once

#include <functional>
#include <string>

struct sqlite3;

namespace dov {

/// The save file: an encrypted SQLite database. It is created and replaced atomically. A damaged file is
/// repaired, or else renamed and kept.
class EncryptSQLite {
  public:
    static EncryptSQLite* getInstance();

    std::string getDbPath() const;
    /// Creates the file from the seed script if there is none. Returns false, and leaves no file, on failure.
    bool makeEncryptDatabase() const;

    /// The file's bytes, for a backup. Empty when they can't be read or are not a valid save.
    std::string snapshot() const;

    enum class Restore { done, refused, failed };
    /// Replaces the save with another one, which is refused unless it is a valid save.
    /// `prepare` runs in a transaction on the new file before the swap, and can refuse it, too.
    Restore restore(const std::string& bytes, const std::function<bool()>& prepare = {}) const;
    /// Replaces the save with a new one from the seed script. `fill` writes to the new file before the swap.
    /// If anything fails, the old save stays.
    bool reset(const std::function<bool()>& fill) const;

    /// Whether a damaged save was set aside and the player still has to be told.
    bool wasDamaged() const;
    void didTellDamage() const;

    /// Opens the connection for ShakeQL and locks the save until the game ends. Throws if another game uses
    /// the save, or if it can't be written.
    sqlite3* connect(const std::string& path) const;
};

}  // namespace dov
