#pragma once

#include <optional>

#include "game/backup/BackupPayload.h"
#include "game/core/save/EncryptSQLite.h"

/// Takes the save, which is the database and the listed settings together, out of the game and puts another
/// in its place. The cloud backup and the saved game both go through here.
namespace dov::saveTransfer {

/// The present save, with the settings backup file written. Nothing when it can't be read or is damaged: such
/// a save must not replace a good backup.
std::optional<BackupPayload> pack();

/// A save is refused when it is empty, damaged, keyed otherwise, from a newer game or not made by the game.
using Outcome = EncryptSQLite::Restore;

/// Replaces the save and marks the device that it came from as taken over, or does nothing at all.
///
/// Two files can't be swapped at once. So the settings and the device's id are first written into the new
/// database, whose rename then decides everything: from there on `finishRestore` finds them, now or after a
/// kill.
///
/// `backupId` is the cloud backup that the payload was downloaded from, if it was. Later backups replace that
/// one, whatever id the database contains.
Outcome restore(const BackupPayload& payload, const std::string& backupId = {});
/// Does what is left after that rename. The start-up calls it before anything reads the settings.
void finishRestore();

}  // namespace dov::saveTransfer
