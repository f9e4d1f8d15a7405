#pragma once

#include <cstdint>
#include <string>

namespace dov {

/// Reminds players who are away, for example of a trap, full hunt points or finished dishes. Scheduling a
/// notification replaces the last one with the same id.
class LocalNotificationManager {
  public:
    enum Id { trap = 0, huntPoint = 1, cooking = 2, firstReminder = 100, beginnerPack = 200 };

    /// The player's switch. Switching it off cancels all scheduled notifications.
    static bool canSendLocalNotification();
    static void toggleNotification(bool isOn);
    static void cancelAllNotification();
    static bool didAskLocalNotification();
    static void setDidAskLocalNotification(bool did);
    static void requestLocalNotificationPermission();

    /// Does nothing when the player has switched notifications off.
    static void setNotification(const std::string& text, int64_t delaySeconds, int id);

    /// `time` is a time of the game's clock.
    static void setTrapNotification(int64_t time);
    static void setTrapRareEventNotification(int64_t time) { setTrapNotification(time); }
    static void setHuntPointRecoverNotification();
    static void setCookingNotification();
    static void setRetentionNotification();
    static void setBeginnerPackRetention();
    static void cancelBeginnerPackRetention();
};

}  // namespace dov
