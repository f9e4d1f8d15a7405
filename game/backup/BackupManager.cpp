#include "game/backup/BackupManager.h"

#include "game/core/UserData.h"

namespace dov {

BackupManager::BackupStatus BackupManager::getBackupStatus() {
    return static_cast<BackupStatus>(UserData::getInstance()->getBackupStatus());
}

bool BackupManager::setBackupStatus(BackupStatus status) {
    return UserData::getInstance()->setBackupStatus(status);
}

}  // namespace dov
