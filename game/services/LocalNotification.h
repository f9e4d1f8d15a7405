#pragma once

#include <string>

namespace dov {

/// Notifications that the phone shows later, also when the game is closed; at most one for each id.
class LocalNotification {
  public:
    static void setNotification(const std::string& text, int delaySeconds, int id);
    static void cancelNotification(int id);
    /// Does nothing, because this platform needs no permission.
    static void requestLocalNotificationPermission() {}
};

}  // namespace dov
