#pragma once

#include <functional>

#include "game/backup/screens/BackupPasswordForm.h"

namespace dov {

/// Sets the password of this save's backup.
class BackupPasswordEnterPopup final : public Made<BackupPasswordEnterPopup, BackupPasswordForm> {
  public:
    bool init();

    /// Called with true after the player has closed the success message. Not called if the popup is
    /// cancelled.
    std::function<void(bool)> onPasswordRegistered;

  private:
    void didRegister() override;
};

}  // namespace dov
