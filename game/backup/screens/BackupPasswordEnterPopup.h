#pragma once

#include <functional>

#include "game/backup/screens/BackupPasswordForm.h"

namespace dov {

/// Sets the password of this save's backup.
class BackupPasswordEnterPopup final : public Made<BackupPasswordEnterPopup, BackupPasswordForm> {
  public:
    bool init();

    /// Runs with true when the player has closed the success message, and not when the popup is cancelled.
    std::function<void(bool)> onPasswordRegistered;

  private:
    void didRegister() override;
};

}  // namespace dov
