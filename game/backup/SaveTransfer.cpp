#include "game/backup/SaveTransfer.h"

#include "engine/io/Files.h"
#include "game/backup/AwsBridge.h"
#include "game/backup/BackupManager.h"
#include "game/backup/UserDefaultManager.h"
#include "game/core/Migrations.h"
#include "game/core/SystemData.h"

namespace dov::saveTransfer {
namespace {

// Rows of system_data that exist only until the restore has ended.
constexpr char settingsRow[] = "restored_settings";
constexpr char deviceRow[] = "restored_from_device";

/// Whether the open database is a save of this game. Triggers and views are refused because they run SQL of
/// their own, which may never end. A write-ahead log is refused because backups would lack it.
bool isFromGame() {
    return SQLiteBase::rows<int>("select 1 from sqlite_master where type in ('trigger', 'view')").empty() &&
           SQLiteBase::value<std::string>("", "pragma journal_mode") != "wal" &&
           SQLiteBase("userdata").getValueForKey("is_initialized") == 1 &&
           migrations::isKnown(SystemData::create()->getDBVersion());
}

}  // namespace

std::optional<BackupPayload> pack() {
    if (!UserDefaultManager::getInstance()->saveData()) return std::nullopt;
    BackupPayload payload{EncryptSQLite::getInstance()->snapshot(),
                          files::read(UserDefaultManager::getTmpFilePath()),
                          SystemData::create()->getBackupId()};
    if (payload.database.empty() || payload.settings.empty()) return std::nullopt;
    return payload;
}

Outcome restore(const BackupPayload& payload, const std::string& backupId) {
    if (!UserDefaultManager::getInstance()->canLoad(payload.settings)) return Outcome::refused;
    const Outcome result = EncryptSQLite::getInstance()->restore(payload.database, [&] {
        if (!isFromGame()) return false;
        const ref<SystemData> incoming = SystemData::create();
        if (!backupId.empty()) incoming->setBackupIdForAws(backupId);
        incoming->setSystemData(settingsRow, payload.settings);
        incoming->setSystemData(deviceRow, payload.deviceId);
        return true;
    });
    if (result == Outcome::done) finishRestore();
    return result;
}

// Every step can be repeated after a kill, so the rows are deleted last.
void finishRestore() {
    const ref<SystemData> data = SystemData::create();
    const std::string restoredSettings = data->getSystemData(settingsRow);
    if (restoredSettings.empty()) return;

    const std::string source = data->getSystemData(deviceRow);
    const std::string thisDevice = data->getBackupId();
    // This device's own backup may have been restored elsewhere. If it stayed marked, no device could play.
    if (!thisDevice.empty()) AwsBridge::changeBackupFlag(thisDevice, true);
    const bool isOwnBackup = !source.empty() && source == thisDevice;
    if (!isOwnBackup) AwsBridge::changeBackupFlag(source, false);
    EncryptSQLite::getInstance()->didTellDamage();  // a message about a damaged save is out of date
    BackupManager::setUntold(BackupManager::Untold::finishedRestore);
    if (!UserDefaultManager::getInstance()->loadData(restoredSettings)) return;
    transaction([] {
        BackupManager::setBackupStatus(BackupManager::HAVE_BACKUP);
        SQLiteBase::write("delete from system_data where key in (?, ?)", std::string(settingsRow),
                          std::string(deviceRow));
    });
}

}  // namespace dov::saveTransfer
