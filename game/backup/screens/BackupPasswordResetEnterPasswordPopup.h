#pragma once

#include "game/backup/screens/BackupPasswordForm.h"

namespace dov {

/// The second step of resetting a forgotten password: the new one, for the id given to `setBackupId`.
class BackupPasswordResetEnterPasswordPopup final
    : public Made<BackupPasswordResetEnterPasswordPopup, BackupPasswordForm> {
  public:
    bool init();

  private:
    void didRegister() override;
};

}  // namespace dov
