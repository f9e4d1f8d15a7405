#pragma once

#include <string>

#include "engine/base/Instance.h"
#include "engine/scene/Timers.h"

namespace dov {

/// The state of the player's backup in the cloud.
class BackupManager : public Instance<BackupManager> {
  public:
    enum BackupStatus {
        FIRST_LAUNCH = 0,  // the terms are not agreed to yet
        NO_BACKUP = 1,
        HAVE_BACKUP = 2,
        DID_USE_BACKUP = 3,  // restored on another device
    };
    static BackupStatus getBackupStatus();
    static bool setBackupStatus(BackupStatus status);

    /// Whether there is a backup id without a password.
    static bool needRegisterPassword();
    /// Whether a password is not empty and has only allowed characters.
    static bool validatePasword(const std::string& password);

    /// Stores the time of a backup that was made just now.
    static bool recordBackup();
    static constexpr int firstBackupDia = 10;
    /// Gives the reward for a save's first backup. Returns false if it gave nothing.
    static bool giveFirstBackupReward();

    /// A backup or restore whose result the player has not seen. The title screen shows it at the next start.
    enum class Untold { nothing, backup, restore, finishedRestore, restoredAndBackedUp };
    static Untold getUntold();
    static void setUntold(Untold transfer);

    /// Asks the cloud whether this device's backup was restored elsewhere. When that has changed, sends
    /// events::showBackupDidUsePopup or hideBackupDidUsePopup.
    void checkBackupFlag();

  private:
    friend class Instance<BackupManager>;
    void initData();
    void takeFlag(bool isOwn);

    Timers timers;
};

}  // namespace dov
