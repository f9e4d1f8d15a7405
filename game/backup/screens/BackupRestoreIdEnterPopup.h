#pragma once

#include <string>

#include "game/ui/AnswerWait.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

class EditBox;

/// Restores a save from the cloud by its id and password. The restored save is uploaded again at once, so
/// that the backup names this device; then the game ends.
class BackupRestoreIdEnterPopup final : public Made<BackupRestoreIdEnterPopup, PopupBaseLayer> {
  public:
    bool init();

  private:
    void makeForm(Node* panel);
    void listen();
    void confirm();
    void startRestore();
    void download(const std::string& backupId);
    void uploadAgain();
    void finish(bool isBackedUpAgain);
    void handleError(const std::string& reason);

    EditBox* idBox = nullptr;
    EditBox* passwordBox = nullptr;
    bool isUploading = false;  // the save is replaced already
    AnswerWait wait;
};

}  // namespace dov
