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

    /// Puts another save into the place of this one, if it can be opened and holds a player. The old one
    /// stays otherwise.
    bool restore(const std::string& bytes) const;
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
