/*
 * Turns the state of the game into delayed notifications of the phone. The setters for the trap,
 * hunt points and dishes first cancel their own id, then work out the seconds that remain on the
 * game's clock, and pass them to setNotification, which checks the player's switch. Cancelling
 * goes directly to LocalNotification and ignores that switch, so an outdated notification
 * disappears even when no new one may be scheduled.
 */
#include "game/services/LocalNotificationManager.h"

#include <algorithm>

#include "engine/app/Application.h"
#include "engine/base/Format.h"
#include "engine/io/Settings.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/progress/TutorialManager.h"
#include "game/progress/UnlockManager.h"
#include "game/restaurant/StoveManager.h"
#include "game/services/LocalNotification.h"

namespace dov {
namespace {

constexpr const char* playersSwitch = "DefaultKeyLocalNotification";
constexpr const char* wasAsked = "DefaultKeyDidAskLocalNotification";

constexpr int64_t hour = 3600;
constexpr int64_t day = 24 * hour;

// The delay is in seconds and counts from the call of setRetentionNotification. The text is handed
// to LocalizedString together with its key.
struct Reminder {
    int id;
    int64_t delay;
    const char* key;
    const char* text;
};
// The ids run from 100 to 103 and have to stay clear of beginnerPack, which is 200. Scheduling and
// cancelling both loop over this table, so a new row is covered by both.
constexpr Reminder reminders[] = {
    {LocalNotificationManager::firstReminder, 3 * day, "local_notification_manager_remind1",
     "おいしい獲物がぼくらを待ってるわん！"},
    {LocalNotificationManager::firstReminder + 1, 7 * day, "local_notification_manager_remind2",
     "おいししいジビエ料理、行列してお客さんが待ってるわん！"},
    {LocalNotificationManager::firstReminder + 2, 14 * day, "local_notification_manager_remind3",
     "あきらめたら、そこで経営終了わん！一緒にレストランの立て直しがんばろうわん！"},
    {LocalNotificationManager::firstReminder + 3, 30 * day, "local_notification_manager_remind4",
     "ハントへGOわん！このままだと野性の動物が増えすぎて、里山は荒らされ、村は荒廃し、大変なことになるわん…"
     "！"},
};

// The game keeps points in time, but the phone expects a delay from now.
int64_t secondsUntil(int64_t time) { return time - gameTime(); }

}  // namespace

bool LocalNotificationManager::canSendLocalNotification() { return settings().getBool(playersSwitch, true); }

// Switching on again only stores the setting. Cancelled notifications come back when their setters
// are next called.
void LocalNotificationManager::toggleNotification(bool isOn) {
    if (!isOn) cancelAllNotification();
    settings().set(playersSwitch, isOn);
}

void LocalNotificationManager::cancelAllNotification() {
    for (const int id : {trap, huntPoint, cooking}) LocalNotification::cancelNotification(id);
    for (const Reminder& reminder : reminders) LocalNotification::cancelNotification(reminder.id);
    cancelBeginnerPackRetention();
}

bool LocalNotificationManager::didAskLocalNotification() { return settings().getBool(wasAsked); }

void LocalNotificationManager::setDidAskLocalNotification(bool did) { settings().set(wasAsked, did); }

void LocalNotificationManager::requestLocalNotificationPermission() {
    LocalNotification::requestLocalNotificationPermission();
}

void LocalNotificationManager::setNotification(const std::string& text, int64_t delaySeconds, int id) {
    if (!canSendLocalNotification()) return;
    CrashlyticsUtils::setLog(format("setNotification: %s", text));
    // Android needs no earlier question to the player; on another platform nothing is scheduled
    // until didAskLocalNotification is true. The delay is 64 bits wide here and has to be narrowed
    // to the int that LocalNotification takes.
    if (platform() == Platform::android || didAskLocalNotification())
        LocalNotification::setNotification(text, saturated(delaySeconds), id);
}

void LocalNotificationManager::setTrapNotification(int64_t time) {
    // This comes before the check for unlocked traps, so the old notification is removed even if
    // the function then returns.
    LocalNotification::cancelNotification(trap);
    if (!UnlockManager::isTrapUnlocked()) return;
    setNotification(LocalizedString("local_notification_manager_trap", "むむ、罠になにか反応があるわん！"),
                    secondsUntil(time), trap);
}

void LocalNotificationManager::setHuntPointRecoverNotification() {
    LocalNotification::cancelNotification(huntPoint);
    const UserData& player = *UserData::getInstance();
    const int missing = UserData::maxHuntPoint - player.getHuntPoint();
    // With full hunt points there is nothing to wait for, and during the tutorial no notification
    // is wanted. The earlier one is already cancelled in both cases, for example after a refill.
    if (missing <= 0 || !TutorialManager::didFinishTutorial()) return;
    // Points return one after another, so the wait is the time for one point multiplied by the
    // missing points. With 3 missing and 600 seconds each, they are full 1800 seconds after the
    // stored time of use. The multiplication is done in 64 bits.
    const int64_t full =
        TimeData::getInstance()->getHuntPointUsedTime() + int64_t{player.getHuntPointNeedSec()} * missing;
    setNotification(LocalizedString("local_notification_manager_huntpoint", "ハントPが満タンわん！"),
                    secondsUntil(full), huntPoint);
}

void LocalNotificationManager::setCookingNotification() {
    LocalNotification::cancelNotification(cooking);
    int64_t lastDish = 0;
    // The message says that all dishes are done, so the latest stove decides: finishing times of
    // 100, 400 and 250 give 400. Without a cooking stove the value stays 0, and only the
    // cancelling above takes effect.
    for (const Stove* stove : StoveManager::getInstance()->getCookingStoves())
        lastDish = std::max(lastDish, stove->getFinishCookingTime());
    if (lastDish > 0)
        setNotification(LocalizedString("local_notification_manager_cooking", "すべての料理が完成したわん！"),
                        secondsUntil(lastDish), cooking);
}

// Each call restarts all four delays from now. As long as calls come less than three days apart,
// none of the reminders falls due.
void LocalNotificationManager::setRetentionNotification() {
    for (const Reminder& reminder : reminders) LocalNotification::cancelNotification(reminder.id);
    for (const Reminder& reminder : reminders)
        setNotification(LocalizedString(reminder.key, reminder.text), reminder.delay, reminder.id);
}

// The text promises 12 remaining hours, and it appears 36 hours after this call, so it fits an
// offer that ends 48 hours after the call. Change the delay and the text together.
void LocalNotificationManager::setBeginnerPackRetention() {
    cancelBeginnerPackRetention();
    setNotification(LocalizedString("local_notification_manager_beginner_pack_retention",
                                    "おひとり様1回限りの初心者パック、残り12時間で終了しちゃうわん！"),
                    36 * hour, beginnerPack);
}

void LocalNotificationManager::cancelBeginnerPackRetention() {
    LocalNotification::cancelNotification(beginnerPack);
}

}  // namespace dov
