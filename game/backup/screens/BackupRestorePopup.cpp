/*
 * Warns the player that the other device will lose the game, and then restores by one of two
 * routes. The button opens the form for the backup id, while confirm loads the saved game through
 * GooglePlusManager. That second route comes back twice to the same handler, once for the load and
 * once for saving it back, and isRestored tells the two apart. Errors before the load end the wait
 * and clear the untold mark; after it, the restore counts as done.
 */
#include "game/backup/screens/BackupRestorePopup.h"

#include <utility>

#include "engine/base/Format.h"
#include "game/app/GATracker.h"
#include "game/app/LocalizedString.h"
#include "game/backup/AwsBridge.h"
#include "game/backup/BackupManager.h"
#include "game/backup/Events.h"
#include "game/backup/GooglePlusManager.h"
#include "game/backup/screens/BackupAlerts.h"
#include "game/backup/screens/BackupLooks.h"
#include "game/backup/screens/BackupRestoreIdEnterPopup.h"
#include "game/ui/AlertView.h"

namespace dov {
namespace {

constexpr int warningTag = 1;

}  // namespace

bool BackupRestorePopup::init() {
    if (!PopupBaseLayer::init()) return false;
    // The id form that opens from here uses AwsBridge, so the set-up comes first.
    AwsBridge::initCognito();
    BackupManager::getInstance();

    Node* const panel = kit::panel(contentLayer, backupLooks::panelSize, backupLooks::panel);
    kit::title(panel, LocalizedString("backup_restore_popup_title", "データの引き継ぎ"), {300, 757}, 32);
    kit::picture(panel, "images/start_inherit_img.png", {295, 605});
    Node* const box =
        kit::nineSlice(panel, kit::skins::box("images/start_inherit_bg_item.png"), {486, 274}, {295, 369});
    kit::text(
        box,
        LocalizedString(
            "backup_restore_popup_desc",
            "アプリのバックアップデータがある場合、そのデータからゲームデータを引き継ぐことができるわん。\n"
            "ただし、データを引き継いだ場合、前の端末では遊べなくなるわん。"),
        {243, 143}, {.valign = VAlign::center, .box = {446, 234}});
    kit::button(panel, backupLooks::green(482, 30),
                LocalizedString("backup_restore_popup_ok_aws", "データを引き継ぐ"), {296, 100},
                [this] { enterBackupId(); });
    kit::closeButton(panel, [this] { closeAlert(); }, -60);

    on(events::backupFinished, [this](int status) { result(status); });
    on(events::signInFailed, [this] { showSignInError(); });
    // The id form listens to this event as well. Without a wait of this popup's own,
    // endWithoutRestore returns false and the report is left to the form.
    on(events::backupDataRegisterError, [this] {
        if (endWithoutRestore()) backupAlerts::noAnswer(contentLayer).show();
    });
    return true;
}

void BackupRestorePopup::enterBackupId() {
    warnThen([this] { BackupRestoreIdEnterPopup::create()->showOn(contentLayer); });
}

void BackupRestorePopup::confirm() {
    warnThen([this] { startRecovery(); });
}

void BackupRestorePopup::warnThen(std::function<void()> goOn) {
    if (!wait.isOnline(backupAlerts::offline(contentLayer))) return;
    const AlertView::Texts texts{
        LocalizedString("backup_restore_popup_confirm_title", "データの引き継ぎ"),
        LocalizedString(
            "backup_restore_popup_confirm_body",
            "データの引き継ぎを行うと\n前の端末では遊べなくなります。\n本当にデータの引き継ぎを行いますか？"),
        LocalizedString("backup_restore_popup_confirm_cancel", "キャンセル"),
        LocalizedString("backup_restore_popup_confirm_ok", "OK")};
    // The action is moved into the handler because the answer comes after this method has
    // returned. Only the second button, OK, runs it.
    const auto answered = [goOn = std::move(goOn)](int index) {
        if (index == AlertView::second) goOn();
    };
    AlertView::showAlert(warningTag, texts, answered, contentLayer);
}

// The game services' saved game

void BackupRestorePopup::startRecovery() {
    // The wait, the mark and the process to run are all set before the sign-in, which may lead
    // straight to the load.
    wait.begin(backupAlerts::noAnswer(contentLayer), backupAlerts::transferSeconds);
    GATracker::trackEvent(GATracker::Category::backup, "recovery", "start", 1);
    BackupManager::setUntold(BackupManager::Untold::restore);
    GooglePlusManager::getInstance()->setAfterSignInProcess(GooglePlusManager::load);
    GooglePlusManager::getInstance()->registerAndSignIn();
}

void BackupRestorePopup::result(int status) {
    // A good run brings two statuses. With loaded, the flag is set and the save starts; with
    // saved, the flag is cleared and the success is shown. Any other status after loaded still
    // shows the save as restored, but not as saved back. Without an earlier loaded, it is a failed
    // restore. The wait from startRecovery covers both halves.
    if (status == GooglePlusManager::loaded) {
        // The save is saved back at once, so that the saved game names this device.
        isRestored = true;
        // From here on a sign-in must save and not load once more.
        GooglePlusManager::getInstance()->setAfterSignInProcess(GooglePlusManager::save);
        GooglePlusManager::getInstance()->saveGameData();
    } else if (std::exchange(isRestored, false)) {
        wait.end();
        backupAlerts::showRestored(status == GooglePlusManager::saved, contentLayer);
    } else if (endWithoutRestore()) {
        backupAlerts::restoreFailed(format(LocalizedString("backup_restore_popup_failed_body",
                                                           "エラーが発生しました。\nエラー番号:%d"),
                                           status),
                                    contentLayer)
            .show();
    }
}

bool BackupRestorePopup::endWithoutRestore() {
    // isRestored is tested first, so that the wait isn't ended while the loaded save is being
    // saved back.
    if (isRestored || !wait.end()) return false;
    BackupManager::setUntold(BackupManager::Untold::nothing);
    return true;
}

void BackupRestorePopup::showSignInError() {
    // The answer is ignored on purpose: the sign-in error is shown with or without a wait.
    endWithoutRestore();
    AnswerWait::Alert{LocalizedString("backup_restore_popup_error_title", "エラー"),
                      LocalizedString("backup_restore_popup_error_body", "ログイン時にエラーが起きました")}
        .show();
}

}  // namespace dov
