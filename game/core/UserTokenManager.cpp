/*
 * Caches the guild id in memory over the stored one; a generated id reaches the save only through
 * setUserToken.
 */
#include "game/core/UserTokenManager.h"

#include "engine/java/Java.h"
#include "game/core/SystemData.h"

namespace dov {

const std::string& UserTokenManager::getUserToken() const {
    return token.get([] { return SystemData::create()->getUserIdForHunterGuild(); });
}

bool UserTokenManager::generateUserToken() {
    const auto made = java::Class("org/mirrelo/cpp/AppActivity").ask<std::string>("getUUID");
    if (made.empty()) return false;
    // The loader is a dummy, because its result is overwritten at once.
    token.get([] { return std::string(); }) = made;
    return true;
}

bool UserTokenManager::setUserToken() {
    return hasUserToken() && SystemData::create()->setUserIdForHunterGuild(getUserToken());
}

}  // namespace dov
