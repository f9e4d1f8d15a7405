/*
 * Handles a new password from typing to registration. Pressing OK runs the local checks, and only
 * a password that passes them all is sent to the cloud, under the id from setBackupId. The answer
 * arrives later through AnswerWait; on success the derived popup takes over in didRegister. A
 * derived popup has to call addForm in its init and set the id before the player confirms.
 */
#include "game/backup/screens/BackupPasswordForm.h"

#include "game/app/LocalizedString.h"
#include "game/backup/AwsBridgeForBackup.h"
#include "game/backup/BackupManager.h"
#include "game/backup/screens/BackupAlerts.h"
#include "game/backup/screens/BackupLooks.h"

namespace dov {
namespace {

// Lengths in bytes
constexpr size_t shortestPassword = 6;
// The field's limit of 30 is higher on purpose of this check: a password that is too long can be
// typed and is then refused with a message.
constexpr size_t longestPassword = 18;

// The title has a default because only the mismatch message brings its own.
void refuse(const std::string& body,
            const std::string& title = LocalizedString("backup_password_popup_invalid_password_title",
                                                       "エラー")) {
    AnswerWait::Alert{title, body}.show();
}

void showFormErrorPopup() {
    refuse(LocalizedString("backup_password_popup_not_filled", "パスワードを入力してください"));
}

void showPasswordNotMatchPopup() {
    refuse(LocalizedString("backup_password_popup_password_not_match_body",
                           "入力されたパスワードが\n一致しません"),
           LocalizedString("backup_password_popup_password_not_match_title", "エラー"));
}

void showPasswordInvalidPopup() {
    refuse(LocalizedString("backup_password_popup_invalid_password_body",
                           "パスワードは\n6~18字で入力してください"));
}

void showPasswordValidationErrorPopup() {
    refuse(LocalizedString("backup_password_popup_password_validation_error",
                           "パスワードには\n・半角英数字\n・一部の記号 ! ? - _ = + \nのみ使用できます。"));
}

}  // namespace

void BackupPasswordForm::addForm(const kit::Skin& field, const Places& at) {
    const kit::FieldLook look{.skin = field, .maxLength = backupLooks::longestTypedPassword, .masked = true};
    passwordBox =
        backupLooks::namedField(panel, backupLooks::passwordText(), at.passwordName, at.password, look);
    repeatBox = backupLooks::namedField(
        panel, LocalizedString("backup_password_enter_popup_password_confirm_label", "パスワード(再入力)"),
        at.repeatName, at.repeat, look);
    addNo(backupLooks::cancelText(), at.cancel, backupLooks::cancel);
    addYes(backupLooks::okText(), at.ok, backupLooks::ok);
}

// Returns false even when the password is fine, so that the popup stays open until the cloud has
// answered. didRegister then closes it with answer(true).
bool BackupPasswordForm::confirm() {
    if (checkPassword()) registgerPassword();
    return false;
}

bool BackupPasswordForm::checkPassword() const {
    const std::string& password = passwordBox->text();
    // The first failed check decides the message. Since the comparison comes first, one empty
    // field counts as a mismatch, and the message about a missing password needs both fields to be
    // empty.
    if (password != repeatBox->text()) {
        showPasswordNotMatchPopup();
    } else if (password.empty()) {
        showFormErrorPopup();
    } else if (password.size() < shortestPassword || password.size() > longestPassword) {
        showPasswordInvalidPopup();
    } else if (!BackupManager::validatePasword(password)) {
        showPasswordValidationErrorPopup();
    } else {
        return true;
    }
    return false;
}

// The order matters: offline, nothing is begun or sent. Otherwise the wait starts before the
// request, with the alert for a missing answer, and the reply is passed through it.
void BackupPasswordForm::registgerPassword() {
    if (!wait.isOnline(backupAlerts::offline(contentLayer))) return;
    wait.begin(backupAlerts::noAnswer(contentLayer));
    const auto answered = [this](bool success, const std::string&) {
        if (success) {
            didRegister();
        } else {
            // The popup isn't answered here, so the player can press OK again with the same input.
            backupAlerts::noAnswer(contentLayer).show();
        }
    };
    AwsBridgeForBackup::registerPassword(backupId, passwordBox->text(), wait.reply(answered));
}

}  // namespace dov
