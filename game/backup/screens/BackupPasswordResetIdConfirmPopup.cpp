/*
 * Asks for a backup id as the first step of a password reset and lets the cloud check that it
 * exists. The typed text is first reduced to its plain form, then sent; if the id is known, the
 * popup for the new password opens with it and this one is answered. After any failure this popup
 * stays open for another try.
 */
#include "game/backup/screens/BackupPasswordResetIdConfirmPopup.h"

#include "game/app/LocalizedString.h"
#include "game/backup/AwsBridgeForBackup.h"
#include "game/backup/screens/BackupAlerts.h"
#include "game/backup/screens/BackupLooks.h"
#include "game/backup/screens/BackupPasswordResetEnterPasswordPopup.h"

namespace dov {

bool BackupPasswordResetIdConfirmPopup::init() {
    if (!YesNoPopup::init(backupLooks::resetPanelSize, {}, backupLooks::resetPanel)) return false;
    kit::title(panel, backupLooks::resetTitle(), {270, 643}, 34);
    backupLooks::explain(panel,
                         LocalizedString("backup_password_reset_is_confirm_popup_desc",
                                         "パスワードを再設定します\nまずバックアップIDを\n入力してください"),
                         458);
    idBox = backupLooks::namedField(
        panel, LocalizedString("backup_password_reset_is_confirm_popup_backupid_label", "バックアップID"),
        {70, 333}, {270, 273}, {.skin = backupLooks::resetField, .maxLength = backupLooks::longestTypedId});
    addNo(backupLooks::cancelText(), {150, 84}, backupLooks::cancel);
    addYes(backupLooks::okText(), {388, 84}, backupLooks::ok);
    return true;
}

// The check is answered later, so false keeps the popup open; askForPassword gives the yes.
bool BackupPasswordResetIdConfirmPopup::confirm() {
    confirmBackupId();
    return false;
}

void BackupPasswordResetIdConfirmPopup::confirmBackupId() {
    const std::string id = backupLooks::typedId(*idBox);
    // typedId drops blanks and signs, so a field that contains nothing else also counts as empty.
    if (id.empty()) return backupAlerts::showIdMissing(contentLayer);
    if (!wait.isOnline(backupAlerts::offline(contentLayer))) return;
    wait.begin(backupAlerts::noAnswer(contentLayer));
    // The id is captured by value, so the next step gets the id that was checked, whatever the
    // field contains by then.
    const auto answered = [this, id](bool success, const std::string& result) {
        // Here success only means that the cloud replied. Whether the id exists is told by the
        // result, and anything but yes is shown as an unknown id.
        if (!success) return backupAlerts::noAnswer(contentLayer).show();
        if (result == AwsBridgeForBackup::yes) return askForPassword(id);
        backupAlerts::showError(
            LocalizedString("backup_password_reset_id_confirm_error_body", "バックアップIDが存在しません"),
            contentLayer);
    };
    AwsBridgeForBackup::checkBackupIdForAwsExist(id, wait.reply(answered));
}

void BackupPasswordResetIdConfirmPopup::askForPassword(const std::string& backupId) {
    const auto next = BackupPasswordResetEnterPasswordPopup::create();
    // Must happen before the player can confirm the next popup, which registers the password under
    // this id.
    next->setBackupId(backupId);
    next->show();
    answer(true);
}

}  // namespace dov
