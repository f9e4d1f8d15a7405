/*
 * Checks which reminders the game hands to the phone and when they are due. The tests change the
 * player's state, call the manager and compare told(), which turns the recorded Java calls into
 * one short line and then clears the record. A line that sets reminders begins with cancelling the
 * same ids, so that no reminder is pending twice.
 */
#include "game/services/LocalNotificationManager.h"

#include "engine/app/Application.h"
#include "engine/java/Java.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/progress/TutorialManager.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

struct Reminders : GameTest {
    Reminders() {
        // Reminders are held back at the opening story, so the tutorial is finished first. The
        // calls recorded so far are dropped, or the first told() could include them.
        TutorialManager::finishTutorial(TutorialManager::restaurantGoal);
        java::forget();
    }
    /// The calls to the phone since the last time: "-1" for the cancelled id 1, "1:6200" for a notification
    /// with id 1 in 6200 seconds.
    static std::string told() {
        std::string lines;
        for (const std::string& call : java::asked()) {
            const size_t bracket = call.find('(');
            const size_t comma = call.rfind(", ");
            if (call.starts_with("Notification.cancel")) {
                lines += "-" + call.substr(bracket + 1, call.size() - bracket - 2) + " ";
            } else if (call.starts_with("Notification.show")) {
                // The last two arguments are the seconds and the id, so "..., 6200, 1)" becomes
                // "1:6200". Searching from the end keeps commas in earlier arguments from
                // mattering.
                const size_t before = call.rfind(", ", comma - 1);
                lines += call.substr(comma + 2, call.size() - comma - 3) + ":" +
                         call.substr(before + 2, comma - before - 2) + " ";
            }
        }
        java::forget();
        return lines;
    }
    const int64_t now = TimeManager::getInstance()->getCurrentTime();
};

TEST_F(Reminders, ComeWhenTheHuntPointsAreFull) {
    TimeData::getInstance()->setHuntPointUsedTime(now - 1000);
    UserData::getInstance()->setHuntPoint(1);
    LocalNotificationManager::setHuntPointRecoverNotification();
    // Starting from one point the wait is 7200 seconds in all; 1000 have passed, which leaves
    // 6200.
    EXPECT_EQ(told(), "-1 1:6200 ");
    UserData::getInstance()->setTutorialStatus(TutorialManager::openingStory);
    LocalNotificationManager::setHuntPointRecoverNotification();
    EXPECT_EQ(told(), "-1 ");
    UserData::getInstance()->setTutorialStatus(TutorialManager::restaurantGoal);
    UserData::getInstance()->setHuntPoint(3);
    LocalNotificationManager::setHuntPointRecoverNotification();
    EXPECT_EQ(told(), "-1 ");
}

TEST_F(Reminders, ComeToWhoStaysAway) {
    LocalNotificationManager::setRetentionNotification();
    // These are 3, 7, 14 and 30 days in seconds.
    EXPECT_EQ(told(), "-100 -101 -102 -103 100:259200 101:604800 102:1209600 103:2592000 ");
    LocalNotificationManager::setBeginnerPackRetention();
    EXPECT_EQ(told(), "-200 200:129600 ");
}

TEST_F(Reminders, StopWhenThePlayerWantsNone) {
    LocalNotificationManager::toggleNotification(false);
    EXPECT_EQ(told(), "-0 -1 -2 -100 -101 -102 -103 -200 ");
    LocalNotificationManager::setRetentionNotification();
    EXPECT_EQ(told(), "-100 -101 -102 -103 ");
    LocalNotificationManager::toggleNotification(true);
    // Switching on sets nothing by itself; the reminders return with the next call that sets them.
    EXPECT_EQ(told(), "");

    setPlatform(Platform::iphone);  // notifications need permission there
    LocalNotificationManager::setBeginnerPackRetention();
    // Before the player has been asked, the old reminder is cancelled but no new one is set.
    EXPECT_EQ(told(), "-200 ");
    LocalNotificationManager::setDidAskLocalNotification(true);
    LocalNotificationManager::setBeginnerPackRetention();
    EXPECT_EQ(told(), "-200 200:129600 ");
}

}  // namespace
}  // namespace dov
