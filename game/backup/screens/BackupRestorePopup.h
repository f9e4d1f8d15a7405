#pragma once

#include <functional>

#include "game/ui/AnswerWait.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// The title's way to take over a save from another device.
class BackupRestorePopup final : public Made<BackupRestorePopup, PopupBaseLayer> {
  public:
    bool init();

    /// Restores from the saved game, which no button offers at present.
    void confirm();

  private:
    void enterBackupId();
    /// Warns that the other device can't be played any more, and goes on if the player agrees.
    void warnThen(std::function<void()> goOn);
    void startRecovery();
    void result(int status);
    /// Ends the wait for a restore that has failed, so that the next title says nothing of it. False when
    /// none is awaited, or the save has been replaced already.
    bool endWithoutRestore();
    void showSignInError();

    bool isRestored = false;
    AnswerWait wait;
};

}  // namespace dov
