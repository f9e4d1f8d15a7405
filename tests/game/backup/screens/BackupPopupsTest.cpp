/*
 * Shows the backup popups in chosen states, both as gallery pictures and in tests that tap through
 * them. `pretend` writes the saved values from which a popup picks its content, so it has to run
 * before the popup is created. The tests fake the answers of the Java side, read the screen with
 * `sees` and count requests with `timesAsked`. That way they check which problems a form reports
 * by itself and when it first turns to the network or to Java.
 */
#include <algorithm>

#include "desktop/PreparedPlayer.h"
#include "engine/java/Java.h"
#include "game/backup/AwsBridge.h"
#include "game/backup/BackupManager.h"
#include "game/backup/GooglePlusManager.h"
#include "game/backup/screens/BackupIdCheckPopup.h"
#include "game/backup/screens/BackupPasswordEnterPopup.h"
#include "game/backup/screens/BackupPasswordResetEnterPasswordPopup.h"
#include "game/backup/screens/BackupPasswordResetIdConfirmPopup.h"
#include "game/backup/screens/BackupPopup.h"
#include "game/backup/screens/BackupRenewalPopup.h"
#include "game/backup/screens/BackupRestoreIdEnterPopup.h"
#include "game/backup/screens/BackupRestorePopup.h"
#include "game/core/SystemData.h"
#include "game/core/TimeData.h"
#include "game/core/UserData.h"
#include "game/progress/TutorialManager.h"
#include "game/ui/Routes.h"
#include "tests/game/backup/screens/Forms.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

// 19756 whole days make 1706918400 seconds, and the remaining 300 are 00:05 UTC, nine hours behind
// Japan.
constexpr int64_t thirdOfFebruary = 1706918700;  // 2024, at 9:05 in Japan

// Switches the popup's lesson off. A test that wants the lesson must switch it on afterwards.
void pretend(const std::string& backupId, int64_t lastBackup, bool hasPassword) {
    TutorialManager::setUnlockTutorial(TutorialManager::backupPopup, false);
    SystemData::create()->setBackupIdForAws(backupId);
    TimeData::getInstance()->setLastBackupTime(lastBackup);
    UserData::getInstance()->setDidRegisterPassword(hasPassword);
}

ref<BackupIdCheckPopup> idPopup(bool isFirst) {
    pretend("WM8WM8WM8WM8WM8W", 0, true);
    ref<BackupIdCheckPopup> popup = BackupIdCheckPopup::create();
    if (isFirst) popup->changeToFirstBackupText();
    return popup;
}

// The title tells of the transfer state it finds, so the state is set before the scene is built.
ref<Scene> titleAfter(BackupManager::Untold transfer) {
    BackupManager::setUntold(transfer);
    return routes::start();
}

GALLERY("backup_interrupted", [] { return titleAfter(BackupManager::Untold::backup); })
GALLERY("backup_restore_interrupted", [] { return titleAfter(BackupManager::Untold::restore); })
GALLERY("backup_restored_only", [] { return titleAfter(BackupManager::Untold::finishedRestore); })
GALLERY("backup_restored", [] { return titleAfter(BackupManager::Untold::restoredAndBackedUp); })
GALLERY("backup_first", [] {
    pretend("", 0, false);
    return BackupPopup::create();
})
GALLERY("backup_dated", [] {
    pretend("ID", thirdOfFebruary, true);
    return BackupPopup::create();
})
GALLERY("backup_id", [] { return idPopup(false); })
GALLERY("backup_id_first", [] { return idPopup(true); })
GALLERY("backup_renewal", [] { return BackupRenewalPopup::create(); })
GALLERY("backup_password", [] { return BackupPasswordEnterPopup::create(); })
GALLERY("backup_reset_id", [] { return BackupPasswordResetIdConfirmPopup::create(); })
GALLERY("backup_reset_password", [] { return BackupPasswordResetEnterPasswordPopup::create(); })
GALLERY("backup_restore", [] { return BackupRestorePopup::create(); })
GALLERY("backup_restore_id", [] { return BackupRestoreIdEnterPopup::create(); })

/// Without a Java side, so the phone is offline until `goOnline`.
class BackupPopups : public GameTest {
  protected:
    // Clears the screen first, so that text left by an earlier popup can't satisfy `sees`. Loops
    // can therefore open a new popup for each case.
    template <class Popup>
    ref<Popup> open() {
        director().clear();
        const ref<Popup> popup = show(Popup::create());
        wait(0.6);
        return popup;
    }
    void press(const std::string& text) {
        tap(text);
        wait(0.6);
    }
    static void goOnline() { java::answerWith("AppActivity", "isOnline", true); }
};

TEST_F(BackupPopups, OpensWithTheOneThingThatIsDue) {
    pretend("ID", thirdOfFebruary, false);
    TutorialManager::setUnlockTutorial(TutorialManager::backupPopup, true);
    open<BackupPopup>();
    EXPECT_TRUE(sees("tutorial_backup_img_reward.png"));
    EXPECT_FALSE(sees("パスワード(再入力)"));
    // The first opening has used up the lesson, so now the missing password is due.
    open<BackupPopup>();
    EXPECT_TRUE(sees("パスワード(再入力)"));

    // A backup date without an id stands for a backup of the older kind, which leads to the
    // renewal notice.
    pretend("", thirdOfFebruary, false);
    open<BackupPopup>();
    EXPECT_TRUE(sees("新しくなったよ！"));
    EXPECT_FALSE(sees("IDを確認"));

    // With id, date and password nothing is due. The id appears in groups of four, so nine
    // characters end in a group of one.
    pretend("ABCDEFGHI", thirdOfFebruary, true);
    open<BackupPopup>();
    EXPECT_TRUE(sees("2024-02-03") && sees("09:05"));
    tap("IDを確認");
    wait(0.3);
    EXPECT_TRUE(sees("ABCD EFGH I"));
}

TEST_F(BackupPopups, TheHomeLeadsToWhatAnOlderBackupLacks) {
    preparedPlayer::load("late");
    preparedPlayer::apply("value backup_status 2");
    // Columns: backup id, state to apply, button on the home screen, and text that must follow. An
    // empty id leads to a new backup, an id without a password to the password form.
    const std::array<const char*, 4> cases[] = {
        {"", "unexplained 35", "バックアップへ", "データをバックアップ"},
        {"ID", "unexplained 38", "OK", "パスワード(再入力)"}};
    for (const auto& [id, lesson, button, next] : cases) {
        director().clear();
        pretend(id, thirdOfFebruary, false);
        preparedPlayer::apply(lesson);
        show(routes::home());
        wait(2);
        tap(button);
        wait(1);
        EXPECT_TRUE(sees(next)) << next;
    }
}

TEST_F(BackupPopups, ChecksAPasswordBeforeItAsksTheNetwork) {
    // The phone is offline, so the offline message shows that a password passed all checks of the
    // form. The lengths around the limits are 5 and 19, which fail, and 6 and 18, which pass. The
    // two Japanese characters must be refused for their kind, not for their length.
    const std::array<const char*, 3> cases[] = {{"", "", "パスワードを入力してください"},
                                                {"", "abcdef", "一致しません"},
                                                {"abcdef", "abcdeF", "一致しません"},
                                                {"abcde", "abcde", "6~18字で"},
                                                {"abcdefghijklmnopqrs", "abcdefghijklmnopqrs", "6~18字で"},
                                                {"abc de#", "abc de#", "半角英数字"},
                                                {"わん", "わん", "半角英数字"},
                                                {"aaaaaa", "aaaaaa", "オフライン"},
                                                {"azAZ09!?_=+-abcdef", "azAZ09!?_=+-abcdef", "オフライン"}};
    for (const auto& [first, second, message] : cases) {
        open<BackupPasswordEnterPopup>();
        forms::fill(forms::password, first);
        forms::fill(forms::repeatedPassword, second);
        tap("OK");
        wait(0.3);
        EXPECT_TRUE(sees(message)) << first;
    }
}

TEST_F(BackupPopups, ChecksTheRestoreFormBeforeItAsksTheNetwork) {
    // The id is checked before the password, and the network comes last. One character is enough
    // for either field here, unlike in the form that sets a password.
    const std::array<const char*, 3> cases[] = {{"", "", "バックアップIDを入力してください"},
                                                {"A", "", "パスワードを入力してください"},
                                                {"A", "b", "オフライン"}};
    for (const auto& [id, password, message] : cases) {
        open<BackupRestoreIdEnterPopup>();
        forms::fill(forms::restoreId, id);
        forms::fill(forms::restorePassword, password);
        tap("引き継ぐ");
        wait(0.3);
        EXPECT_TRUE(sees(message)) << id;
    }
}

TEST_F(BackupPopups, TheIdCanBeTypedAsTheGameShowsItAndAsKeyboardsEnterIt) {
    goOnline();
    // The counts run through the whole test, so the third spelling must bring each to 3. The
    // spellings mix case, spaces, hyphens, line breaks and full-width characters, and all must
    // reach Java as the same 16 characters.
    int times = 0;
    for (const char* typed : {"8I7H H9FX RUEY BPMY", "8i7hh9fxrueybpmy", " 8I7H-H9FX\u00A0RUEY\nBPMY\t",
                              "８Ｉ７Ｈ　ｈ９ｆｘ　ＲＵＥＹ　ｂｐｍｙ"}) {
        SCOPED_TRACE(typed);
        ++times;
        open<BackupRestoreIdEnterPopup>();
        forms::fill(forms::restoreId, typed);
        forms::fill(forms::restorePassword, "b c");
        press("引き継ぐ");
        EXPECT_EQ(timesAsked(R"(checkBackupIdAndPasswordMatch("8I7HH9FXRUEYBPMY")"), times);
        open<BackupPasswordResetIdConfirmPopup>();
        forms::fill(forms::resetId, typed);
        press("OK");
        EXPECT_EQ(timesAsked(R"(checkBackupIdForAwsExist("8I7HH9FXRUEYBPMY")"), times);
    }
}

TEST_F(BackupPopups, ARestoreNeedsTheNetworkAndThePlayersYes) {
    const ref<BackupRestorePopup> popup = open<BackupRestorePopup>();
    press("データを引き継ぐ");
    EXPECT_TRUE(sees("オフライン"));
    press("OK");
    goOnline();
    press("データを引き継ぐ");
    press("キャンセル");
    EXPECT_FALSE(sees("パスワードの再設定"));
    // This question comes before the sign-in. The back key must count as a no, so Java is not
    // asked.
    popup->confirm();
    wait(0.6);
    back();
    wait(0.6);
    EXPECT_EQ(timesAsked("googlePlusSignIn"), 0);
}

TEST_F(BackupPopups, ASavedGameThatFailsToLoadIsToldOnce) {
    goOnline();
    // Java accepts the sign-in but reports no result, so the second case has to deliver the
    // failure itself through `handleAuthError`.
    java::answerWith("GooglePlusManager", "googlePlusSignIn");
    const std::pair<bool, const char*> cases[] = {{true, "電波状況を確認し、"},
                                                  {false, "ログイン時にエラー"}};
    for (const auto& [areIdsTaken, message] : cases) {
        java::answerWith("AwsManager", "checkDeviceIDExist", areIdsTaken);
        open<BackupRestorePopup>()->confirm();
        wait(0.6);
        press("OK");
        if (!areIdsTaken) GooglePlusManager::handleAuthError(0);
        wait(0.6);
        EXPECT_TRUE(sees(message)) << message;
        // With nothing left untold, the next title doesn't repeat the failure.
        EXPECT_EQ(BackupManager::getUntold(), BackupManager::Untold::nothing) << message;
    }
    EXPECT_EQ(timesAsked(R"("backup", "recovery", "start", 1)"), 2);
}

TEST_F(BackupPopups, AnotherDevicesSavedGameIsOverwrittenOnlyAfterAYes) {
    goOnline();
    pretend("ID", thirdOfFebruary, true);
    // The counts are totals: the refusal adds no request, the consent adds one.
    for (const auto& [button, saves] : {std::pair{"やめとく", 0}, {"上書きする", 1}}) {
        open<BackupPopup>()->showConfirm();
        wait(0.6);
        press(button);
        EXPECT_EQ(timesAsked("googlePlusSaveExecuteAfterConfirm"), saves);
    }
    EXPECT_TRUE(sees("エラーが起きました")) << "the Java side lacks the method";
    // A save that failed must not move the date of the last backup.
    EXPECT_EQ(TimeData::getInstance()->getLastBackupTime(), thirdOfFebruary);
    EXPECT_EQ(BackupManager::getUntold(), BackupManager::Untold::nothing);
}

TEST_F(BackupPopups, ABackupThatCannotBeginSaysWhyAndCloses) {
    goOnline();
    pretend("", 0, false);
    // Reports each proposed id as taken, so no new backup can be registered.
    java::answerWith("AwsForBackupManager", "checkBackupIdExist", true);
    open<BackupPopup>();
    press("データをバックアップ");
    EXPECT_TRUE(sees("(REGISTRATION FAILED)"));
    EXPECT_FALSE(sees("データバックアップ"));
    EXPECT_EQ(timesAsked(R"("backup", "backup", "start", 1)"), 1);
}

TEST_F(BackupPopups, ShowsAnErrorOfTheBridgeAsItCame) {
    open<BackupRenewalPopup>();
    // A format string would swallow the `%s`, so the text shows that the message is used as plain
    // data.
    AwsBridge::error("100%s");
    wait(0.6);
    EXPECT_TRUE(sees("エラーがおきました\n100%s"));
}

}  // namespace
}  // namespace dov
