/*
 * Hands each request straight to the Java class; the player's switch is checked by
 * LocalNotificationManager before it calls setNotification, not here.
 */
#include "game/services/LocalNotification.h"

#include "engine/java/Java.h"

namespace dov {
namespace {
constexpr java::Class phone{"jp/velmora/pravutils/Notification"};
}

void LocalNotification::setNotification(const std::string& text, int delaySeconds, int id) {
    phone.call("showLocalNotification", text, delaySeconds, id);
}

void LocalNotification::cancelNotification(int id) { phone.call("cancelLocalNotification", id); }

}  // namespace dov
