#pragma once

#include <optional>

#include "game/backup/BackupPayload.h"
#include "game/core/save/EncryptSQLite.h"

/// Packs the save (database and listed settings) and replaces it with another one, for the cloud backup and
/// the game services' saved game.
namespace dov::saveTransfer {

/// The current save; also writes the settings backup file. Null when the save can't be read or is damaged,
/// because it must not replace a good backup.
std::optional<BackupPayload> pack();

/// A save is refused when it is empty, damaged, from a newer version or not from this game.
using Outcome = EncryptSQLite::Restore;

/// Replaces the save, or changes nothing. If the new save comes from another device, that device's backup is
/// marked as restored.
///
/// Two files can't be replaced in one step. So the settings and the device's id are first written into the
/// new database. After its rename `finishRestore` applies them, now or at the next start.
///
/// `backupId` is the cloud backup that the payload was downloaded from, if any. Later backups replace that
/// one, whatever id the database contains.
Outcome restore(const BackupPayload& payload, const std::string& backupId = {});
/// Applies the settings and the device's id that `restore` has written into the new database. Start-up calls
/// this before anything reads these settings.
void finishRestore();

}  // namespace dov::saveTransfer
