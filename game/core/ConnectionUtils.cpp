/*
 * Passes the question to the Android activity through the Java bridge.
 */
#include "game/core/ConnectionUtils.h"

#include "engine/java/Java.h"

namespace dov {

bool ConnectionUtils::checkConnection() {
    return java::Class("org/mirrelo/cpp/AppActivity").ask<bool>("isOnline");
}

}  // namespace dov
