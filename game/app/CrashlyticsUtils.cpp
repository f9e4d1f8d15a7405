/*
 * Forwards keys, log lines and the user id to a Java class. setUserData() collects the values from
 * the player's and the system's data and sends them through the same setters that other code can
 * call.
 */
#include "game/app/CrashlyticsUtils.h"

#include "engine/base/ClassName.h"
#include "engine/java/Java.h"
#include "game/core/SystemData.h"
#include "game/core/UserData.h"

namespace dov {
namespace {
constexpr java::Class phone{"jp/velmora/pravutils/CrashlyticsUtils"};
}

void CrashlyticsUtils::setIntForKey(const std::string& key, int value) {
    phone.call("setIntForKey", key, value);
}

void CrashlyticsUtils::setStringForKey(const std::string& key, const std::string& value) {
    phone.call("setStringForKey", key, value);
}

void CrashlyticsUtils::setLog(const std::string& line) { phone.call("setLog", line); }

void CrashlyticsUtils::setUserID(const std::string& id) { phone.call("setUserId", id); }

void CrashlyticsUtils::setUserData() {
    const UserData& player = *UserData::getInstance();
    setIntForKey("rank", player.getRank());
    setIntForKey("lastUnlockId", player.getLastUnlockedId());
    const ref<SystemData> system = SystemData::create();
    setStringForKey("db_version", system->getDBVersion());
    const std::string backupId = system->getBackupId();
    setStringForKey("backupId", backupId);
    // Without a backup id the key is still written, as an empty string, but the user id is not
    // touched.
    if (!backupId.empty()) setUserID(backupId);
}

// The type comes from a pointer's static type, so it names the class known at the call, not a
// derived one.
void CrashlyticsUtils::logType(const std::type_info& type) { setLog(className(type)); }

}  // namespace dov
