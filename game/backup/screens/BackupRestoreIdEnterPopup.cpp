/*
 * Takes a backup id and a password, has the cloud compare them, and then downloads the save and
 * uploads it again. Callbacks lead from the check to the download; from there events take over,
 * first when the restore has finished and then when the upload has. isUploading divides the two
 * halves: before it is set, an error means that the restore failed, and afterwards the save is
 * already replaced and only the new upload can go wrong.
 */
#include "game/backup/screens/BackupRestoreIdEnterPopup.h"

#include <utility>

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/backup/AwsBridge.h"
#include "game/backup/AwsBridgeForBackup.h"
#include "game/backup/BackupManager.h"
#include "game/backup/Events.h"
#include "game/backup/screens/BackupAlerts.h"
#include "game/backup/screens/BackupLooks.h"
#include "game/backup/screens/BackupPasswordResetIdConfirmPopup.h"

namespace dov {
namespace {

constexpr kit::Skin fieldSkin = kit::skins::field("images/start_inherit_input_bg.png");
constexpr kit::ButtonLook resetLook =
    backupLooks::smallBrown("images/start_inherit_btn_brown.png", 286, 20, {1, -1});

// The last three belong to registration and upload, and BackupPopup listens to them too. Once the
// restored save is being uploaded, these texts are not shown, because handleError then ends in
// finish(false).
constexpr std::pair<Event<>*, const char*> errors[] = {
    {&events::backupRestoreIdInvalid, "(ERROR: INVALID ID)"},
    {&events::backupRestoreFailedToGetURL, "(ERROR: PREPARE FAILED)"},
    {&events::backupRestoreFailedToGetData, "(ERROR: DOWNLOAD FAILED)"},
    {&events::backupRestoreFetchedDataInvalid, "(ERROR: DATA BROKEN)"},
    {&events::backupRestoreFailedToSaveData, "(ERROR: SAVE FAILED)"},
    {&events::backupDataRegisterError, "(REGISTRATION FAILED)"},
    {&events::backupDataFailedToUpload, "(UPLOAD ERROR)"},
    {&events::backupDataFailedToGetURL, "(PREPARE FAILED)"},
};

}  // namespace

bool BackupRestoreIdEnterPopup::init() {
    if (!PopupBaseLayer::init()) return false;
    makeForm(kit::panel(contentLayer, backupLooks::panelSize, backupLooks::panel));
    listen();
    return true;
}

void BackupRestoreIdEnterPopup::makeForm(Node* panel) {
    kit::title(panel, LocalizedString("backup_restore_id_enter_popup_title", "引き継ぎ"), {300, 757}, 32);
    kit::body(panel,
              LocalizedString("backup_restore_id_enter_popup_desc_new",
                              "バックアップIDとパスワードを\n入力してください"),
              {292, 641});
    idBox = backupLooks::namedField(
        panel, LocalizedString("backup_restore_id_enter_popup_backup_id_label", "バックアップID"), {78, 555},
        {295, 491}, {.skin = fieldSkin, .maxLength = backupLooks::longestTypedId});
    passwordBox = backupLooks::namedField(
        panel, backupLooks::passwordText(), {78, 417}, {295, 353},
        {.skin = fieldSkin, .maxLength = backupLooks::longestTypedPassword, .masked = true});
    kit::text(
        panel,
        LocalizedString("backup_restore_id_enter_popup_forget", "パスワードを忘れた方・未設定の方はこちら"),
        {295, 266}, 20, {162, 116, 76});
    kit::button(panel, resetLook,
                LocalizedString("backup_restore_id_enter_popup_forget_button", "パスワードの再設定"),
                {295, 199}, [this] { BackupPasswordResetIdConfirmPopup::create()->showOn(contentLayer); });
    kit::button(panel, backupLooks::green(482, 28),
                LocalizedString("backup_restore_id_enter_popup_ok", "引き継ぐ"), {296, 84},
                [this] { confirm(); });
    kit::closeButton(panel, [this] { closeAlert(); });
}

void BackupRestoreIdEnterPopup::listen() {
    on(events::backupRestoreDidFinish, [this] { uploadAgain(); });
    on(events::backupDataDidUpload, [this] { finish(true); });
    // The text pointer is copied into each handler, so it doesn't depend on the loop variable.
    for (const auto& error : errors) on(*error.first, [this, reason = error.second] { handleError(reason); });
}

// The checks stop at the first problem, so the player sees one alert at a time. The connection
// comes last, when the form is complete.
void BackupRestoreIdEnterPopup::confirm() {
    if (backupLooks::typedId(*idBox).empty()) return backupAlerts::showIdMissing(contentLayer);
    if (passwordBox->text().empty()) {
        return backupAlerts::showError(LocalizedString("backup_restore_popup_form_error_password_not_filled",
                                                       "パスワードを入力してください"),
                                       contentLayer);
    }
    if (wait.isOnline(backupAlerts::offline(contentLayer))) startRestore();
}

void BackupRestoreIdEnterPopup::startRestore() {
    const std::string id = backupLooks::typedId(*idBox);
    const auto checked = [self = weak(this), id](bool success, const std::string& result) {
        // An answer that comes after the wait is over must not start a download, since the player
        // has been told of the failure by then. Success only means that the cloud answered;
        // whether id and password match is in the result.
        if (!self || !self->wait.isWaiting()) return;
        if (!success) return self->wait.fail();
        if (result == AwsBridgeForBackup::yes) return self->download(id);
        self->wait.fail(
            backupAlerts::restoreFailed(LocalizedString("backup_restore_popup_id_password_not_match",
                                                        "IDまたはパスワードが\n間違っています"),
                                        self->contentLayer));
    };
    // The wait has to begin before the request, because an answer without a wait is dropped.
    wait.begin(backupAlerts::noAnswer(contentLayer), backupAlerts::transferSeconds);
    AwsBridge::registerDeviceIDToDDB([&](const std::string&) {
        AwsBridgeForBackup::checkBackupIdAndPasswordMatch(id, passwordBox->text(), checked);
    });
}

// The wait from startRestore goes on through the download. The mark is set before the start and
// taken back by handleError if the restore fails.
void BackupRestoreIdEnterPopup::download(const std::string& backupId) {
    BackupManager::setUntold(BackupManager::Untold::restore);
    AwsBridgeForBackup::startRestore(backupId);
}

void BackupRestoreIdEnterPopup::uploadAgain() {
    // Set before the upload starts, so that an error from it counts as a missing backup and not as
    // a failed restore. The new wait gives the upload its own time.
    isUploading = true;
    wait.begin(backupAlerts::noAnswer(contentLayer), backupAlerts::transferSeconds);
    AwsBridgeForBackup::backupStart();
}

void BackupRestoreIdEnterPopup::finish(bool isBackedUpAgain) {
    // Reads and clears the flag in one step, so that the outcome is shown once. An upload that
    // wasn't started by uploadAgain finds false and is ignored.
    if (!std::exchange(isUploading, false)) return;
    wait.end();
    backupAlerts::showRestored(isBackedUpAgain, contentLayer);
}

void BackupRestoreIdEnterPopup::handleError(const std::string& reason) {
    // This has to come before the check of the wait: the save is replaced already, so the player
    // must hear of it even if the wait has run out.
    if (isUploading) return finish(false);
    if (!wait.isWaiting()) return;
    BackupManager::setUntold(BackupManager::Untold::nothing);
    wait.fail(backupAlerts::restoreFailed(
        format(LocalizedString("backup_restore_id_enter_popup_failed_body", "エラーが発生しました。\n%s"),
               reason),
        contentLayer));
}

}  // namespace dov
