/*
 * Lets the player choose the password for the backup of the save on this device. The form, its
 * checks and the request to the cloud come from BackupPasswordForm; this popup supplies the id,
 * the layout and what follows success. Only after the player has closed the success message is the
 * popup answered and the caller told.
 */
#include "game/backup/screens/BackupPasswordEnterPopup.h"

#include "game/app/LocalizedString.h"
#include "game/backup/screens/BackupLooks.h"
#include "game/core/SystemData.h"
#include "game/progress/TutorialManager.h"
#include "game/ui/AlertView.h"

namespace dov {

bool BackupPasswordEnterPopup::init() {
    if (!YesNoPopup::init(backupLooks::panelSize, {}, backupLooks::panel)) return false;
    // The id must be set before the player can confirm, because the form sends it together with
    // the password.
    setBackupId(SystemData::create()->getBackupIdForAws());
    kit::title(panel, LocalizedString("backup_password_enter_popup_title", "データバックアップ"), {300, 757},
               36);
    backupLooks::explain(panel,
                         LocalizedString("backup_password_enter_popup_desc",
                                         "バックアップID発行のために\n新しいパスワードを設定してください\n"
                                         "パスワードは\n6~18文字で入力できます"),
                         596);
    addForm(kit::skins::field("images/menu_setting_backup_password_input_bg.png"), {.passwordName = {96, 455},
                                                                                    .password = {296, 392},
                                                                                    .repeatName = {96, 306},
                                                                                    .repeat = {296, 244},
                                                                                    .cancel = {176, 99},
                                                                                    .ok = {414, 99}});
    return true;
}

void BackupPasswordEnterPopup::didRegister() {
    // The message box may outlive this popup, so the callback holds the popup weakly.
    const auto understood = [self = weak(this)](int) {
        // This comes before the check for the popup, because the password is registered and the
        // tutorial step is over even if the popup is gone.
        TutorialManager::setUnlockTutorial(TutorialManager::backupPassword, false);
        if (!self) return;
        // The form's confirm returned false to keep the popup open, so the yes has to be given
        // here.
        self->answer(true);
        if (self->onPasswordRegistered) self->onPasswordRegistered(true);
    };
    AlertView::showMessageBox(
        LocalizedString("backup_password_popup_register_finish_title", "データバックアップ"),
        LocalizedString("backup_password_popup_register_finish_body", "パスワードの設定が完了しました。"),
        understood);
}

}  // namespace dov
