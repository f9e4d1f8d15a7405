/*
 * Builds two pages on one panel, one for a first backup and one with the last backup's date, and
 * runs the backup itself. A tap leads through a chain of callbacks: online check, backup id,
 * device id, password, upload. The upload's end comes back as an event, which records the backup
 * and offers the reward, or reports the error. A second route, through GooglePlusManager, ends in
 * a status event instead. Both routes share the one wait, and both set the untold mark before the
 * transfer and clear it when the outcome arrives.
 */
#include "game/backup/screens/BackupPopup.h"

#include "engine/base/Format.h"
#include "game/app/GATracker.h"
#include "game/app/LocalizedString.h"
#include "game/backup/AwsBridge.h"
#include "game/backup/AwsBridgeForBackup.h"
#include "game/backup/BackupManager.h"
#include "game/backup/Events.h"
#include "game/backup/GooglePlusManager.h"
#include "game/backup/screens/BackupAlerts.h"
#include "game/backup/screens/BackupIdCheckPopup.h"
#include "game/backup/screens/BackupLooks.h"
#include "game/backup/screens/BackupPasswordEnterPopup.h"
#include "game/backup/screens/BackupRenewalPopup.h"
#include "game/core/TimeData.h"
#include "game/core/TimeUtil.h"
#include "game/shop/screens/DiaGetPopup.h"
#include "game/ui/AlertView.h"
#include "game/ui/ExplainOnce.h"

namespace dov {
namespace {

using Untold = BackupManager::Untold;

constexpr float middle = backupLooks::panelSize.width / 2;
constexpr Size dateBox{466, 206};
constexpr int overwriteTag = 1;

int64_t lastBackupTime() { return TimeData::getInstance()->getLastBackupTime(); }

std::string explanation() {
    return LocalizedString("backup_popup_desc_new",
                           "データをバックアップできるわん。\n定期的にバックアップをとっておくと、\n"
                           "いざという時のために安心わん。\nバックアップデータからの引き継ぎの\n"
                           "方法はヘルプを見て欲しいわん。");
}

std::string alertTitle() { return LocalizedString("backup_popup_alert_title", "バックアップ"); }

std::string successText() {
    return LocalizedString("backup_popup_alert_success", "バックアップデータを作成しました");
}

AnswerWait::Alert offline(Node* layer) {
    return {.title = LocalizedString("backup_popup_offline_title", "オフライン"),
            .body = LocalizedString("backup_popup_offline_body", "電波状況を確認してください。"),
            .layer = layer};
}

// The reason stands on a line of its own below the text. Without an argument it is the upload
// error, which is also what the waits of the cloud route begin with.
AnswerWait::Alert failure(const std::string& reason = "(UPLOAD ERROR)") {
    return {LocalizedString("backup_popup_error_title", "エラー"),
            LocalizedString("backup_popup_error_for_aws_body", "バックアップ作成時にエラーが起きました") +
                "\n" + reason};
}

AnswerWait::Alert savedGameFailure() {
    return {alertTitle(),
            LocalizedString("backup_popup_alert_failed", "バックアップデータ作成中に\nエラーが起きました")};
}

// The page is as large as the panel, so both pages lie over each other and use the panel's
// coordinates.
Node* addPage(Node* panel) {
    Node* const page = kit::add(panel, Node::create(), {});
    page->setSize(panel->size());
    return page;
}

}  // namespace

bool BackupPopup::init() {
    if (!PopupBaseLayer::init()) return false;
    BackupManager::getInstance();
    Node* const panel = kit::panel(contentLayer, backupLooks::panelSize, backupLooks::panel);
    kit::title(panel, LocalizedString("backup_popup_title", "データバックアップ"), {300, 757}, 36);
    // Both pages are built once and later only shown or hidden. refreshUI needs the two layers and
    // the labels, so it has to come after both.
    makeFirstBackupPage(firstBackupLayer = addPage(panel));
    makeBackupPage(backupLayer = addPage(panel));
    kit::closeButton(panel, [this] { closeAlert(); });
    refreshUI();

    // The upload answers through events and not through a callback. The three errors differ only
    // in the code that the player gets to read.
    on(events::backupDataDidUpload, [this] { handleAfterBackup(); });
    on(events::backupDataRegisterError, [this] { handleError("(REGISTRATION FAILED)"); });
    on(events::backupDataFailedToUpload, [this] { handleError("(UPLOAD ERROR)"); });
    on(events::backupDataFailedToGetURL, [this] { handleError("(PREPARE FAILED)"); });
    return true;
}

void BackupPopup::makeFirstBackupPage(Node* page) {
    kit::picture(page, "images/menu_setting_backup_img.png", {296, 565});
    backupLooks::explain(page, explanation(), 305);
    kit::button(page, backupLooks::green(482, 30),
                LocalizedString("backup_popup_label_backup", "データをバックアップ"), {296, 88},
                [this] { startBackupToAWS(); });
}

void BackupPopup::makeBackupPage(Node* page) {
    backupLooks::explain(page, explanation(), 567);
    Node* const box = kit::nineSlice(page, backupLooks::headedBox, dateBox, {middle, 300});
    kit::body(box, LocalizedString("backup_popup_last_date", "前回のバックアップした日"),
              {dateBox.width / 2, 179}, 28);
    dateLabel = kit::body(box, "", {dateBox.width / 2, 105}, 40);
    timeLabel = kit::body(box, "", {dateBox.width / 2, 47}, 36);
    kit::button(page, backupLooks::green(234, 28),
                LocalizedString("backup_popup_label_backup_short", "バックアップ"), {421, 99},
                [this] { startBackupToAWS(); });
    kit::button(page, backupLooks::green(234, 28),
                LocalizedString("backup_popup_label_check_backup_id", "IDを確認"), {173, 99},
                [this] { BackupIdCheckPopup::create()->showOn(contentLayer); });
}

// A backup counts as the first one when either the time or the backup id is missing. A player with
// a backup time but no id therefore gets the first page too, and the date is then set on the
// hidden page.
void BackupPopup::refreshUI() {
    isFirstBackup = lastBackupTime() == 0 || !AwsBridgeForBackup::hasBackupId();
    firstBackupLayer->setVisible(isFirstBackup);
    backupLayer->setVisible(!isFirstBackup);
    setBackupDate();
}

void BackupPopup::setBackupDate() {
    const bool hasBackup = lastBackupTime() != 0;
    const std::tm time = TimeUtil::localTime(lastBackupTime());
    // std::tm counts years from 1900 and months from 0, so tm_year 100 and tm_mon 0 print as
    // 2000-01. The time of 0 means no backup, and its converted value is not used.
    dateLabel->setText(hasBackup ? format("%d-%02d-%02d", time.tm_year + 1900, time.tm_mon + 1, time.tm_mday)
                                 : LocalizedString("backup_popup_nodata", "まだありません"));
    timeLabel->setText(hasBackup ? format("%02d:%02d", time.tm_hour, time.tm_min) : "");
}

// Opens one popup at most, so that they don't pile up. When explainOnce returns true, the other
// two checks are skipped. A time without an id asks for a new backup; with both present, only a
// missing password is left to ask for.
void BackupPopup::didShownAlert() {
    if (explainOnce(TutorialManager::backupPopup, contentLayer)) return;
    if (lastBackupTime() != 0 && !AwsBridgeForBackup::hasBackupId()) {
        BackupRenewalPopup::create()->showOn(contentLayer);
    } else if (!isFirstBackup && BackupManager::needRegisterPassword()) {
        BackupPasswordEnterPopup::create()->showOn(contentLayer);
    }
}

// The steps after a tap on the backup button

void BackupPopup::startBackupToAWS() {
    // The connection is checked before the wait begins, so there is no wait to end when the device
    // is offline. The backup id has to exist before the later steps, and is registered here only
    // if there is none.
    if (!wait.isOnline(offline(contentLayer))) return;
    wait.begin(failure());
    announceBackup();
    if (AwsBridgeForBackup::hasBackupId()) return checkDeviceId();
    AwsBridgeForBackup::registerBackupId([this](const std::string&) { checkDeviceId(); });
}

// Both routes call this. startBackup has to do so before it signs in, because the process set here
// is the one to run after the sign-in.
void BackupPopup::announceBackup() {
    GooglePlusManager::getInstance()->setAfterSignInProcess(GooglePlusManager::save);
    GATracker::trackEvent(GATracker::Category::backup, "backup", "start", 1);
}

void BackupPopup::checkDeviceId() {
    AwsBridge::registerDeviceIDToDDB([this](const std::string&) { checkHasPassword(); });
}

// The wait is ended while the player types a password, and saveBackupToAWS begins a new one. The
// form's answer isn't looked at: the upload follows with either value. If no password is needed,
// the wait from startBackupToAWS is still running when the upload begins its own.
void BackupPopup::checkHasPassword() {
    if (!BackupManager::needRegisterPassword()) return saveBackupToAWS();
    wait.end();
    const auto form = BackupPasswordEnterPopup::create();
    form->onPasswordRegistered = [this](bool) { saveBackupToAWS(); };
    form->showOn(contentLayer);
}

// backupStart returns no result here. The outcome reaches handleAfterBackup or handleError through
// the events that init listens to.
void BackupPopup::saveBackupToAWS() {
    wait.begin(failure(), backupAlerts::transferSeconds);
    BackupManager::setUntold(Untold::backup);
    AwsBridgeForBackup::backupStart();
}

void BackupPopup::handleAfterBackup() {
    wait.end();
    BackupManager::recordBackup();
    BackupManager::setUntold(Untold::nothing);
    // The flag still tells how things stood before this backup. refreshUI works it out anew, so it
    // has to stay behind this branch, or a first backup would no longer lead to the new id.
    if (isFirstBackup) {
        const auto id = BackupIdCheckPopup::create();
        id->changeToFirstBackupText();
        id->showOn(contentLayer, [this] { giveFirstBackupReward(); });
    } else {
        AlertView::showMessageBox(
            alertTitle(), successText(), [this](int) { giveFirstBackupReward(); }, contentLayer);
    }
    refreshUI();
}

// Called after later backups as well. BackupManager decides whether a reward is due, and false
// ends this without a popup.
void BackupPopup::giveFirstBackupReward() {
    if (!BackupManager::giveFirstBackupReward()) return;
    DiaGetPopup::create(LocalizedString("first_backup_reward_popup_title", "バックアップ特典"),
                        LocalizedString("first_backup_reward_popup_body", "ダイヤ10個をプレゼント！"))
        ->showOn(contentLayer);
}

void BackupPopup::handleError(const std::string& reason) {
    // The same events also reach other popups that upload, so an error without a wait here is not
    // this popup's to report.
    if (!wait.isWaiting()) return;
    BackupManager::setUntold(Untold::nothing);
    wait.fail(failure(reason));
    closeAlert();
}

// The game services' saved game

void BackupPopup::startBackup() {
    // The listener has to be in place before the sign-in, since the save that follows it reports
    // through that event.
    waitForSavedGame();
    announceBackup();
    GooglePlusManager::getInstance()->registerAndSignIn();
}

void BackupPopup::showConfirm() {
    if (!wait.isOnline(offline(contentLayer))) return;
    // Ends a running wait so that the player can take time to answer. The second button, to
    // overwrite, begins a new one before the save; any other answer does nothing more.
    wait.end();
    const AlertView::Texts texts{
        LocalizedString("backup_popup_overwrite_title", "バックアップ"),
        LocalizedString("backup_popup_overwrite_body",
                        "他の端末でバックアップ済の\nデータを上書きします。\n本当によろしいですか？"),
        LocalizedString("backup_popup_overwrite_cancel", "やめとく"),
        LocalizedString("backup_popup_overwrite_ok", "上書きする")};
    const auto answered = [this](int index) {
        if (index != AlertView::second) return;
        waitForSavedGame();
        GooglePlusManager::getInstance()->saveGameData();
    };
    AlertView::showAlert(overwriteTag, texts, answered, contentLayer);
}

void BackupPopup::waitForSavedGame() {
    wait.begin(savedGameFailure(), backupAlerts::transferSeconds);
    BackupManager::setUntold(Untold::backup);
    // A single field holds the listener, so a save after showConfirm takes the place of the one
    // that startBackup listened for, and the status is handled once.
    savedGameEnd = events::backupFinished.listen([this](int status) { result(status); });
}

void BackupPopup::result(int status) {
    BackupManager::setUntold(Untold::nothing);
    if (status != GooglePlusManager::saved) return wait.fail(savedGameFailure());
    // Without a wait, a late success is neither recorded nor announced.
    if (!wait.end()) return;
    BackupManager::recordBackup();
    AnswerWait::Alert{.title = alertTitle(), .body = successText(), .layer = contentLayer}.show();
    // Only the date changes. The choice of page also depends on a backup id, which this route
    // doesn't make.
    setBackupDate();
}

}  // namespace dov
