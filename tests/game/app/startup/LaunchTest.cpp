/*
 * Starts the application as the platform does and checks what becomes of the save and the settings
 * when the start or a write fails. A locked file or a faulty disk must lead to a message, and the
 * bytes of the save must be the same afterwards. Most tests set up a state, call the application's
 * own entry points in the order of a real launch, and then look at the screen and the files. A
 * kill is imitated by dropping the pending work and reading the settings again, within the same
 * process.
 */
#include "game/app/startup/StartupHook.h"

#include <sqlite3.h>

#include <algorithm>

#include "engine/app/Application.h"
#include "engine/app/FrameLoop.h"
#include "engine/base/Log.h"
#include "engine/io/Files.h"
#include "engine/io/Settings.h"
#include "engine/java/Java.h"
#include "game/app/startup/SaveTroubleScene.h"
#include "game/core/SystemData.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/core/save/EncryptSQLite.h"
#include "game/progress/TutorialManager.h"
#include "game/ui/BaseScene.h"
#include "tests/support/BadDisk.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

GALLERY("save_in_use", [] { return Scene::with<SaveTroubleScene>(SaveTrouble::inUse); })

struct Launch : GameTest {
    // Creates the application that game() refers to. The destructor releases it again, so that
    // each test has its own.
    Launch() { dovrelin_app_init(nullptr); }
    ~Launch() override { releaseApplication(); }

    static Application& game() { return *Application::current(); }
    static UserData& player() { return *UserData::getInstance(); }
    /// Ends the game as a kill would, and returns the bytes of its save.
    std::string kill() {
        // Pending work is dropped first, so nothing can be stored late. Reading the settings again
        // then replaces what was changed in memory but not yet written.
        frameLoop::clear();
        settings().load();
        return files::read(path);
    }
    /// Expects the game to refuse to start and to show the reason.
    void expectRefusal(const std::string& reason) {
        EXPECT_FALSE(game().applicationDidFinishLaunching());
        wait(1);
        EXPECT_TRUE(sees(reason));
        takeErrors();  // failed calls log errors
    }
    void leave() {
        // Leaving and coming back are moments at which a running game stores data. After a refused
        // start they must not write, so the tests go through them before quitting.
        game().applicationDidEnterBackground();
        game().applicationWillEnterForeground();
        wait(5);
        tap("終了する");
        EXPECT_TRUE(until([] { return director().hasEnded(); }));
    }

    const std::string path = folder() + "data.db";
};

TEST_F(Launch, ASaveInUseIsLeftAloneEvenWhenItBecomesFree) {
    player().setTutorialStatus(TutorialManager::restaurantGoal);
    const std::string before = kill();
    // The open connection plays the other running game. It belongs to the test, which has to close
    // it itself.
    sqlite3* const otherGame = EncryptSQLite::getInstance()->connect(path);
    expectRefusal("もうひとつ起動");
    sqlite3_close(otherGame);
    leave();
    // Compared inside EXPECT_TRUE, so that a failure doesn't print the bytes of two whole saves.
    EXPECT_TRUE(kill() == before);
    EXPECT_FALSE(files::exists(folder() + "settings.xml"));
    // With the other game gone, a new launch succeeds on the untouched save.
    EXPECT_TRUE(game().applicationDidFinishLaunching());
}

TEST_F(Launch, ABadDiskEndsInAMessageAndChangesNothing) {
    // The round without a save has to come first, since the second one creates it.
    for (const bool hasSave : {false, true}) {
        if (hasSave) player().setCoin(4321);
        const std::string before = kill();
        for (const auto& [fault, reason] :
             {std::pair{BadDisk::full, "空き容量"}, {BadDisk::forbidden, "許可"}}) {
            SCOPED_TRACE(testing::Message() << reason << ", save: " << hasSave);
            {
                // The fault ends with this block, so leave() runs on a working disk and could
                // write if the game tried to.
                const BadDisk disk(fault);
                expectRefusal(reason);
            }
            leave();
            EXPECT_TRUE(kill() == before);
            // A refused start must not leave a new save behind, either.
            EXPECT_EQ(files::exists(path), hasSave);
        }
    }
}

TEST_F(Launch, ASaveThatCannotBeUpdatedIsNotPlayedOn) {
    player();
    SystemData::create()->setDBVersion("3.0.0.2");
    ShakeQL().execute("drop table dia_exchange");
    ShakeQL::failWrite(3);  // the "begin" of the upgrade's transaction
    expectRefusal("空き容量");
    leave();
    // The old version number shows that the next launch will try the upgrade again.
    EXPECT_EQ(SystemData::create()->getDBVersion(), "3.0.0.2");
}

TEST_F(Launch, TheFirstFailedWriteIsToldOnceUntilOneSucceeds) {
    ASSERT_TRUE(game().applicationDidFinishLaunching());
    show(Scene::with<BaseScene>());
    const auto isToldOfFailure = [&] {
        // The disk is bad until the lambda returns, also during the empty transaction at its end.
        const BadDisk disk(BadDisk::full);
        EXPECT_FALSE(player().increaseCoin(5, 1, false));
        wait(1);
        const bool isTold = sees("セーブできませんでした");
        if (isTold) tap("OK");
        wait(1);
        EXPECT_FALSE(takeErrors().empty());
        EXPECT_TRUE(transaction([] {})) << "an empty transaction succeeds even on a bad disk";
        return isTold;
    };
    EXPECT_TRUE(isToldOfFailure());
    // Since the first message, nothing but the empty transaction has succeeded, and that doesn't
    // count as a recovery. The real write below does, so the failure after it is told again.
    EXPECT_FALSE(isToldOfFailure());
    EXPECT_TRUE(player().increaseCoin(5, 1, false));
    EXPECT_TRUE(isToldOfFailure());
}

TEST_F(Launch, AFailedWriteIsToldAgainWhenItsAlertGoesWithTheScene) {
    ASSERT_TRUE(game().applicationDidFinishLaunching());
    const BadDisk disk(BadDisk::full);
    for (const char* table : {"userdata", "timedata"})
        expectError(std::string("disk is full (13) in REPLACE INTO ") + table);
    // Fails before a scene is shown that could open the alert, so the message has to wait for one.
    EXPECT_FALSE(player().increaseCoin(5, 1, false));
    // The second scene replaces the first with its alert still unanswered, so the alert must open
    // anew there.
    for (int scene = 0; scene < 2; ++scene) {
        show(Scene::with<BaseScene>());
        wait(2);
        EXPECT_TRUE(sees("セーブできませんでした")) << scene;
    }
    tap("OK");
    wait(2);
    EXPECT_FALSE(sees("セーブできませんでした")) << "only one alert may open, however long it has waited";
}

TEST_F(Launch, AChangedSettingOutlivesAKill) {
    ASSERT_TRUE(game().applicationDidFinishLaunching());
    settings().set("mark", 7);
    // Gives the settings time to be written without leaving the game. The kill then throws away
    // whatever is just in memory.
    wait(1.1);
    kill();
    EXPECT_EQ(settings().getInt("mark"), 7);
}

TEST_F(Launch, LeavingStoresTheTimeAndSetsTheReminders) {
    player().setTutorialStatus(TutorialManager::restaurantGoal);
    ASSERT_TRUE(game().applicationDidFinishLaunching());
    show(Scene::create());
    // With one point used, there is something to refill and so a time at which to remind the
    // player.
    player().useHuntPoint();
    wait(3);
    // Forgets the calls made so far, so that the reminders found below were set by going to the
    // background.
    java::forget();
    game().applicationDidEnterBackground();
    const int64_t now = TimeManager::getInstance()->getCurrentTime();
    EXPECT_EQ(TimeData::getInstance()->getLastBackgroundTime(), now);
    EXPECT_EQ(TimeData::getInstance()->getLastBackgroundTimeForAutoDog(), now);
    const auto isSet = [](const char* text) {
        return std::ranges::any_of(java::asked(), [=](const std::string& call) {
            return call.starts_with("Notification.showLocalNotification") && call.find(text) != call.npos;
        });
    };
    EXPECT_TRUE(isSet("ハントPが満タン"));
    EXPECT_TRUE(isSet("おいしい獲物"));
}

}  // namespace
}  // namespace dov
