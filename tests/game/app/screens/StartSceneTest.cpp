/*
 * Drives the title screen through what can come between the start button and the home: the terms,
 * a damaged save, a backup used on another device, a warning about the clock and an offer to
 * update. Each test first puts the backup status, the save or a flag into the state it needs and
 * then shows the title, which reacts to that state. Texts on screen tell which question is open,
 * while the stored values tell what an answer has changed.
 */
#include "game/app/screens/StartScene.h"

#include "engine/app/Application.h"
#include "engine/event/InputRouter.h"
#include "engine/io/Files.h"
#include "engine/io/Settings.h"
#include "game/backup/BackupManager.h"
#include "game/backup/Events.h"
#include "game/core/Events.h"
#include "game/core/Hosts.h"
#include "game/core/SystemData.h"
#include "game/core/UserData.h"
#include "game/core/save/EncryptSQLite.h"
#include "game/event/IllegalManager.h"
#include "game/progress/TutorialManager.h"
#include "game/services/screens/TermsPopup.h"
#include "game/ui/Routes.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

GALLERY("title", [] { return routes::start(); })
GALLERY("terms", [] { return TermsPopup::create(nullptr); })
GALLERY("home", [] { return routes::home(); })

class StartSceneTest : public GameTest {
  protected:
    // The status is set before the title is shown, so that the title already finds it when it
    // starts.
    void open(BackupManager::BackupStatus status) {
        BackupManager::setBackupStatus(status);
        show(routes::start());
        wait(0.5);
    }
};

TEST_F(StartSceneTest, ANewPlayerAgreesToTheTermsFirst) {
    open(BackupManager::FIRST_LAUNCH);
    // Both refusals, by button and by back key, must close the question and stay on the title. The
    // start button is tapped in each round, so the second one also shows that a refusal doesn't
    // keep the question from being asked again.
    for (const char* const refusal : {"同意しない", ""}) {
        tap("start_btn.png");
        wait(0.5);
        if (*refusal) {
            tap(refusal);
        } else {
            back();
        }
        wait(0.5);
        EXPECT_FALSE(sees("同意する"));
        EXPECT_EQ(robot::scene(), "StartScene");
    }
    tap("start_btn.png");
    wait(0.5);
    tap("同意する");
    EXPECT_EQ(BackupManager::getBackupStatus(), BackupManager::NO_BACKUP);
    EXPECT_TRUE(until([&] { return robot::scene() != "StartScene"; }, 2));
}

TEST_F(StartSceneTest, ANewGameAfterADamagedSaveHasNoneOfItsSettings) {
    // Leaves traces of the old game in the settings, which are not part of data.db and so survive
    // the damage to it.
    SystemData::create()->setBackupId("taken over");
    TutorialManager::setUnlockTutorial(TutorialManager::backupPopup, false);
    files::write(folder() + "data.db", "no save any more");
    // Has to be announced before the title is shown, as the damaged file is met from then on.
    expectError("The save is damaged");
    show(routes::start());
    wait(0.5);
    press("つぎへ");
    press("新しくはじめる");
    // Choosing a new game is not enough to clear the old settings. They go when the terms are
    // agreed to, as the checks below show.
    EXPECT_EQ(SystemData::create()->getBackupId(), "taken over") << "the support needs it";
    press("start_btn.png");
    press("同意する");
    // Reads the settings anew, so that the checks see what is stored and not just what is in
    // memory.
    settings().load();
    EXPECT_EQ(SystemData::create()->getBackupId(), "");
    EXPECT_TRUE(TutorialManager::shouldShowUnlockTutorial(TutorialManager::backupPopup, true));
    // The unreadable save is kept under another name and not overwritten by the new game.
    EXPECT_EQ(files::read(folder() + "data.db.damaged"), "no save any more");
}

TEST_F(StartSceneTest, ReadingTheTermsLeadsBackToTheQuestion) {
    open(BackupManager::FIRST_LAUNCH);
    tap("start_btn.png");
    wait(0.5);
    tap("プライバシーポリシー");
    wait(0.5);
    EXPECT_EQ(robot::scene(), "WebViewScene");
    for (int press = 0; press < 2; ++press)  // a second press in the same frame must do nothing
        InputRouter::get().keyReleased(Key::back);
    wait(0.5);
    EXPECT_TRUE(sees("同意する"));
    events::versionChecked.send();
    wait(0.5);
    // This closes one question. If the event had opened another, its button would still be seen.
    tap("やめとく");
    wait(0.5);
    EXPECT_FALSE(sees("やめとく")) << "The title must not start again and ask a second time";
}

TEST_F(StartSceneTest, TellsWhatIsToBeToldBeforeTheGame) {
    UserData::getInstance()->setTutorialStatus(12);
    // The flag makes the title tell of the irregular count once. Confirming it resets the flag and
    // lets the game go on.
    UserData::getInstance()->setDiaValidationFlag(1);
    open(BackupManager::NO_BACKUP);
    tap("start_btn.png");
    wait(0.5);
    EXPECT_TRUE(sees("ダイヤ所持数の異常"));
    tap("OK");
    EXPECT_TRUE(reaches("HomeScene", 2));
    EXPECT_EQ(UserData::getInstance()->getDiaValidationFlag(), 0);
}

TEST_F(StartSceneTest, ABackupTakenOverElsewhereLeavesThreeWays) {
    BackupManager::setBackupStatus(BackupManager::DID_USE_BACKUP);
    // One mark in the save and one in the settings, to see that the reset reaches both.
    UserData::getInstance()->setCoin(777);
    settings().set("DefaultKeyCanPlaySound", false);
    show(routes::start());
    wait(0.5);
    EXPECT_TRUE(sees("リセットする"));
    EXPECT_FALSE(sees("start_btn.png"));

    // After writing to the support or cancelling, the question is shown again.
    tap("お問い合わせ");
    wait(0.5);
    tap("リセットする");
    wait(0.5);
    tap("キャンセル");
    wait(0.5);
    EXPECT_TRUE(sees("お問い合わせ"));

    events::hideBackupDidUsePopup.send();
    frame();
    EXPECT_TRUE(sees("start_btn.png"));

    events::showBackupDidUsePopup.send();
    wait(0.5);
    // The same words are on the button that asks for the reset and on the one that confirms it,
    // hence two taps.
    tap("リセットする");
    wait(0.5);
    tap("リセットする");
    wait(0.5);
    EXPECT_TRUE(sees("データをリセットしました"));
    EXPECT_NE(UserData::getInstance()->getCoin(), 777);
    // The default is true, so this holds once the stored false is gone.
    EXPECT_TRUE(settings().getBool("DefaultKeyCanPlaySound", true));
    tap("OK");
    wait(0.5);
    EXPECT_TRUE(director().hasEnded());
}

TEST_F(StartSceneTest, WarnsOnceOfAWrongClockAndOffersUpdates) {
    IllegalManager::changeTimeWarningFlag(true);
    open(BackupManager::NO_BACKUP);
    EXPECT_TRUE(sees("時間設定のチェック"));
    // Showing the warning has used up its flag, so the next start doesn't repeat it.
    EXPECT_FALSE(IllegalManager::shouldShowTimeWarning());
    tap("OK");
    wait(0.5);
    events::versionChecked.send();
    wait(0.5);
    tap("ストアへ");
    wait(0.5);
    EXPECT_EQ(lastOpenedUrl(), hosts::store);
}

}  // namespace
}  // namespace dov
