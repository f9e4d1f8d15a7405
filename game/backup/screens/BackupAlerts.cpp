/*
 * Builds the messages about transfers and keeps track of whether the player has seen the result.
 * Some functions return an alert for AnswerWait to show when it is needed, others show theirs at
 * once. The result of a transfer is noted through BackupManager::setUntold and cleared when the
 * player closes the message. If the game ends before that, showUntoldTransfer finds the note at
 * the title screen and tells the player then.
 */
#include "game/backup/screens/BackupAlerts.h"

#include "engine/scene/Director.h"
#include "game/app/LocalizedString.h"
#include "game/backup/BackupManager.h"
#include "game/ui/AlertView.h"

namespace dov::backupAlerts {
namespace {

using Untold = BackupManager::Untold;

std::string errorTitle() { return LocalizedString("aws_bridge_error_title", "エラー"); }

std::string restoredTitle() { return LocalizedString("backup_restore_popup_success_title", "引き継ぎ成功"); }

// Without a new backup the text asks the player to make one from the settings. With one it says
// that the old backup data is no longer valid.
std::string restoredBody(bool isBackedUpAgain) {
    if (!isBackedUpAgain) {
        return LocalizedString(
            "backup_restore_popup_success_without_backup_body",
            "データの引き継ぎが完了しました！\nこの端末のバックアップは\nまだ作成されていません。\n"
            "設定からバックアップしてください。");
    }
    return LocalizedString(
        "backup_restore_popup_success_body",
        "データの引き継ぎが完了しました！\n元のバックアップデータはこの時点で\n無効になりました。\n"
        "改めて引き継ぎを行うには、\n再度バックアップしてください。");
}

// Closing this box ends the game, whatever button index the callback gets.
void restartAlert(Node* layer) {
    AlertView::showMessageBox(
        LocalizedString("backup_restore_popup_restart_title", "引き継ぎ成功"),
        LocalizedString(
            "backup_restore_popup_restart_body",
            "アプリを一度終了いたします。\nお手数ですが、アプリ終了後に\n再びアプリを起動してください"),
        [](int) { director().end(); }, layer);
}

}  // namespace

AnswerWait::Alert offline(Node* layer) {
    return {.title = LocalizedString("backup_restore_popup_offline_title", "オフライン"),
            .body = LocalizedString("backup_restore_popup_offline_body", "電波状況を確認してください。"),
            .layer = layer};
}

AnswerWait::Alert noAnswer(Node* layer) {
    return {
        .title = errorTitle(),
        .body = LocalizedString("aws_other_error_body",
                                "エラーが発生しました。\n電波状況を確認し、\n少し時間をおいてからもう一度\n"
                                "おためしください。"),
        .layer = layer};
}

// The caller supplies the body, so that it can name the reason; the title is the same for each
// failure.
AnswerWait::Alert restoreFailed(const std::string& body, Node* layer) {
    return {.title = LocalizedString("backup_restore_popup_failed_title", "引き継ぎ失敗"),
            .body = body,
            .layer = layer};
}

void showError(const std::string& body, Node* layer) {
    AnswerWait::Alert{.title = errorTitle(), .body = body, .layer = layer}.show();
}

void showIdMissing(Node* layer) {
    showError(LocalizedString("backup_restore_popup_form_error_backup_id_not_filled",
                              "バックアップIDを入力してください"),
              layer);
}

void showRestored(bool isBackedUpAgain, Node* layer) {
    // Noted before the message appears, so that the title screen can repeat it if the game ends
    // while it is open. Without a new backup the existing note is left as it is.
    if (isBackedUpAgain) BackupManager::setUntold(Untold::restoredAndBackedUp);
    // The note is cleared as soon as the player closes the first message. From then on the title
    // screen has nothing to repeat, even if the game ends before the restart message is closed.
    const auto understood = [layer](int) {
        BackupManager::setUntold(Untold::nothing);
        restartAlert(layer);
    };
    AlertView::showMessageBox(restoredTitle(), restoredBody(isBackedUpAgain), understood, layer);
}

void showUntoldTransfer(Node* layer) {
    // The note is cleared when the message is closed, not when it is shown, so a message that the
    // player had no chance to close stays due.
    const auto tell = [layer](const std::string& title, const std::string& body) {
        AlertView::showMessageBox(title, body, [](int) { BackupManager::setUntold(Untold::nothing); }, layer);
    };
    const std::string interrupted = LocalizedString("backup_interrupted_title", "お知らせ");
    switch (BackupManager::getUntold()) {
        case Untold::nothing:
            return;
        case Untold::backup:
            return tell(interrupted,
                        LocalizedString("backup_interrupted_backup_body",
                                        "バックアップが中断されました。\nこの端末のデータはそのままです。\n"
                                        "もう一度バックアップしてください。"));
        case Untold::restore:
            return tell(interrupted,
                        LocalizedString("backup_interrupted_restore_body",
                                        "引き継ぎが中断されました。\nこの端末のデータはそのままです。\n"
                                        "もう一度おためしください。"));
        // These two cases reuse the words of showRestored but not its restart message, so the game
        // goes on after them.
        case Untold::finishedRestore:
            return tell(restoredTitle(), restoredBody(false));
        case Untold::restoredAndBackedUp:
            return tell(restoredTitle(), restoredBody(true));
    }
}

}  // namespace dov::backupAlerts
