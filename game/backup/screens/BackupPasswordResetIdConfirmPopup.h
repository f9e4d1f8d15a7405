#pragma once

#include <string>

#include "game/ui/AnswerWait.h"
#include "game/ui/YesNoPopup.h"

namespace dov {

class EditBox;

/// The first step of resetting a forgotten password: asks for the backup id and has the cloud confirm it.
class BackupPasswordResetIdConfirmPopup final : public Made<BackupPasswordResetIdConfirmPopup, YesNoPopup> {
  public:
    bool init();

  private:
    bool confirm() override;
    void confirmBackupId();
    void askForPassword(const std::string& backupId);

    EditBox* idBox = nullptr;
    AnswerWait wait;
};

}  // namespace dov
