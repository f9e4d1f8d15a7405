#pragma once

#include "engine/base/Instance.h"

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

    /// Asks whether this device's backup was taken over elsewhere; events::showBackupDidUsePopup and its
    /// opposite follow.
    void checkBackupFlag() {}  // PENDING(backup): the cloud's answer
};

}  // namespace dov
