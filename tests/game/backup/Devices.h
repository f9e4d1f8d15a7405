#pragma once

#include <filesystem>
#include <string>

#include "desktop/PreparedPlayer.h"
#include "engine/app/FrameLoop.h"
#include "engine/io/Files.h"
#include "engine/io/Settings.h"
#include "game/backup/BackupManager.h"
#include "game/backup/SaveTransfer.h"
#include "game/backup/UserDefaultManager.h"
#include "game/core/SystemData.h"
#include "tests/support/SavedRows.h"

/// Simulates several devices in one test, each with a folder of its own.
namespace dov::devices {

/// Ends the game as a kill would, and opens the save of the device with this folder.
inline void startOn(const std::string& folder) {
    frameLoop::clear();
    std::filesystem::create_directories(folder);
    files::setWritableFolder(folder);
    settings().load();
    saveTransfer::finishRestore();
    SystemData::create()->initData();
}

/// Loads an advanced save whose player has made a backup before.
inline void becomeLatePlayer() {
    preparedPlayer::load("late");
    BackupManager::setBackupStatus(BackupManager::HAVE_BACKUP);
    settings().set("DefaultKeyCanPlaySound", false);
    settings().set("DefaultKeyNewAchievement", 7);
    settings().flush();
}

/// All that a backup must contain: every row of every table, and settings.
inline std::string wholeSave() {
    UserDefaultManager::getInstance()->saveData();
    return files::read(UserDefaultManager::getTmpFilePath()) + savedRows();
}

}  // namespace dov::devices
