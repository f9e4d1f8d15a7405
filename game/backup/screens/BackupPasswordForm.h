#pragma once

#include <string>

#include "game/ui/AnswerWait.h"
#include "game/ui/FormField.h"
#include "game/ui/YesNoPopup.h"

namespace dov {

/// The form in which a new password is typed twice, checked, and registered for a backup id.
class BackupPasswordForm : public Made<BackupPasswordForm, YesNoPopup> {
  public:
    void setBackupId(const std::string& id) { backupId = id; }

  protected:
    struct Places {
        Vec2 passwordName, password, repeatName, repeat, cancel, ok;
    };
    void addForm(const kit::Skin& field, const Places& at);
    /// Called when the cloud has stored the password; the popup is still open.
    virtual void didRegister() = 0;

  private:
    bool confirm() override;
    bool checkPassword() const;
    void registgerPassword();

    std::string backupId;
    EditBox* passwordBox = nullptr;
    EditBox* repeatBox = nullptr;
    AnswerWait wait;
};

}  // namespace dov
