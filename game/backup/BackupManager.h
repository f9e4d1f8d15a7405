#pragma once

#include <string>

#include "engine/base/Instance.h"
#include "engine/scene/Timers.h"

namespace dov {

/// What the game knows of the player's backup in the cloud.
class BackupManager : public Instance<BackupManager> {
  public:
    enum BackupStatus {
        FIRST_LAUNCH = 0,  // the terms are not agreed to yet
        NO_BACKUP = 1,
        HAVE_BACKUP = 2,
        DID_USE_BACKUP = 3,  // taken over on another device
    };
    static BackupStatus getBackupStatus();
    static bool setBackupStatus(BackupStatus status);

    /// There is a backup id, and no password for it yet.
    static bool needRegisterPassword();
    /// Whether a password consists of allowed characters; its length is not looked at.
    static bool validatePasword(const std::string& password);

    /// Stores that a backup was made just now.
    static bool recordBackup();
    static constexpr int firstBackupDia = 10;
    /// Pays once for each save. False when it is not paid now.
    static bool giveFirstBackupReward();

    /// A transfer whose end the player has not seen. If the game ends meanwhile, the title tells it.
    enum class Untold { nothing, backup, restore, finishedRestore };
    static Untold getUntold();
    static void setUntold(Untold transfer);

    /// Asks whether this device's backup was taken over elsewhere; events::showBackupDidUsePopup and its
    /// opposite follow when that has changed.
    void checkBackupFlag();

  private:
    friend class Instance<BackupManager>;
    void initData();
    void takeFlag(bool isOwn);

    Timers timers;
};

}  // namespace dov
