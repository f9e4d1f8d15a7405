/*
 * Asks for the new password after the backup id has been confirmed. It adds only the layout and
 * the ending to BackupPasswordForm. The id has to come from the caller through setBackupId,
 * because init doesn't set one.
 */
#include "game/backup/screens/BackupPasswordResetEnterPasswordPopup.h"

#include "game/app/LocalizedString.h"
#include "game/backup/screens/BackupAlerts.h"
#include "game/backup/screens/BackupLooks.h"

namespace dov {

bool BackupPasswordResetEnterPasswordPopup::init() {
    if (!YesNoPopup::init(backupLooks::resetPanelSize, {}, backupLooks::resetPanel)) return false;
    kit::title(panel, backupLooks::resetTitle(), {270, 643}, 34);
    backupLooks::explain(panel,
                         LocalizedString("backup_password_reset_enter_password_popup_desc",
                                         "新しいパスワードを\n6~18文字で入力してください"),
                         529);
    addForm(backupLooks::resetField, {.passwordName = {68, 455},
                                      .password = {270, 379},
                                      .repeatName = {68, 306},
                                      .repeat = {270, 231},
                                      .cancel = {150, 84},
                                      .ok = {388, 84}});
    return true;
}

void BackupPasswordResetEnterPasswordPopup::didRegister() {
    // No layer of this popup is passed, because the popup is answered right after this call.
    // Unlike BackupPasswordEnterPopup, it doesn't wait until the player has closed the message.
    AnswerWait::Alert{
        LocalizedString("backup_password_reset_enter_password_popup_register_finish_title", "完了"),
        LocalizedString("backup_password_reset_enter_password_popup_register_finish_body",
                        "パスワードを再設定しました。")}
        .show();
    answer(true);
}

}  // namespace dov
