/*
 * Lists the backup states and stores the tapped one through BackupManager, with a message that
 * names the new state.
 */
#include "game/debug/services/BackupFlagDebugScene.h"

#include "game/backup/BackupManager.h"

namespace dov {

bool BackupFlagDebugScene::init() {
    struct CellData {
        const char* name;
        BackupManager::BackupStatus status;
    };
    const CellData states[] = {
        {"FIRST_LAUNCH", BackupManager::FIRST_LAUNCH},
        {"NO_BACKUP", BackupManager::NO_BACKUP},
        {"HAVE_BACKUP", BackupManager::HAVE_BACKUP},
        {"DID_USE_BACKUP", BackupManager::DID_USE_BACKUP},
    };
    // The action copies its entry, because the array is local to init and gone by the time of a
    // tap.
    return DebugListScene::init(rowsOf(states, [](const CellData& state) {
        return DebugRow{state.name, [state] { BackupManager::setBackupStatus(state.status); },
                        format("%sに変更しました", state.name), "BackupStatus変更"};
    }));
}

}  // namespace dov
