#pragma once

#include <functional>
#include <string>

struct sqlite3;

namespace dov {

/// The file of the save: one database, encrypted page by page. It is made whole or not at all, replaced in
/// one step, and a damaged one is set aside, never taken for a new player's.
class EncryptSQLite {
  public:
    static EncryptSQLite* getInstance();

    std::string getDbPath() const;
    /// Makes the file from the seed script if there is none. False when that failed; nothing is left then.
    bool makeEncryptDatabase() const;

    /// The file's bytes, for a backup. Empty when they can't be read or are no sound save.
    std::string snapshot() const;
    /// Takes the file lock again. The process loses it when the file is opened other than by the connection.
    void lockAgain() const;

    enum class Restore { done, refused, failed };
    /// Puts another save into the place of this one; it is refused unless it is sound and holds a player.
    /// `prepare` reads and writes the new file before the swap, in a transaction, and may refuse it, too.
    Restore restore(const std::string& bytes, const std::function<bool()>& prepare = {}) const;
    /// Begins anew with the seed script. `fill` writes into the new file before that replaces the old one,
    /// which stays when anything fails.
    bool reset(const std::function<bool()>& fill) const;

    /// True from the moment a damaged save was found and set aside until the player has been told.
    bool wasDamaged() const;
    void didTellDamage() const;

    /// The keyed connection for ShakeQL, which has the file to itself and can write it; throws otherwise.
    /// The process loses that lock when it opens the file in any other way: call ShakeQL::close before.
    sqlite3* connect(const std::string& path) const;
};

}  // namespace dov
