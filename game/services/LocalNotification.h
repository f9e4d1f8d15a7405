#pragma once

#include <string>

namespace dov {

/// Notifications that the phone shows later, also when the game is closed; at most one for each id.
class LocalNotification {
  public:
    static void setNotification(const std::string& text, int delaySeconds, int id);
    static void cancelNotification(int id);
    /// Not needed on this platform.
    static void requestLocalNotificationPermission() {}
};

}  // namespace dov
