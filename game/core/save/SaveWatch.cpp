/*
 * Sorts SQLite result codes into kinds of trouble with the save and announces the first failure of
 * a streak; didStore ends the streak, so that the next failure is announced again.
 */
#include "game/core/save/SaveWatch.h"

#include <sqlite3.h>

#include <optional>
#include <utility>

namespace dov {
namespace {

std::optional<SaveTrouble> troubleOf(int resultCode) {
    switch (resultCode) {
        case SQLITE_BUSY:
            return SaveTrouble::inUse;
        case SQLITE_PERM:
        case SQLITE_READONLY:
        case SQLITE_CANTOPEN:
            return SaveTrouble::noRight;
        case SQLITE_FULL:
            return SaveTrouble::noRoom;
        case SQLITE_IOERR:
        case SQLITE_CORRUPT:
        case SQLITE_NOTADB:
            return SaveTrouble::other;
        default:
            return std::nullopt;
    }
}

}  // namespace

void SaveWatch::didFail(int resultCode) {
    const std::optional<SaveTrouble> found = troubleOf(resultCode);
    if (!found) return;
    // Set before the event goes out, so that listeners calling getTrouble see the current cause.
    // Later failures of the same streak still replace it, but silently.
    trouble = *found;
    if (!std::exchange(failing, true)) events::saveFailed.send(trouble);
}

}  // namespace dov
