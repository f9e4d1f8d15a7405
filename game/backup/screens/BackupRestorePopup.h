#pragma once

#include <functional>

#include "game/ui/AnswerWait.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Opened by the title screen to restore a save from another device.
class BackupRestorePopup final : public Made<BackupRestorePopup, PopupBaseLayer> {
  public:
    bool init();

    /// Restores from the game services' saved game, which no button offers at present.
    void confirm();

  private:
    void enterBackupId();
    /// Warns that the game can't be played on the other device any more, and goes on if the player agrees.
    void warnThen(std::function<void()> goOn);
    void startRecovery();
    void result(int status);
    /// Ends the wait for a failed restore, so that the title screen doesn't mention it later. False without a
    /// wait, or when the save has been replaced already.
    bool endWithoutRestore();
    void showSignInError();

    bool isRestored = false;
    AnswerWait wait;
};

}  // namespace dov
