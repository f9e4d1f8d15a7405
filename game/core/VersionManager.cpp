/*
 * Downloads the newest build number and raises a flag plus an event if it is higher.
 */
#include "game/core/VersionManager.h"

#include "engine/io/PropertyList.h"
#include "game/core/Events.h"
#include "game/services/Downloads.h"

namespace dov {

void VersionManager::checkUpdate() {
    downloads::getObject("version_android.json", [](const Property& news) {
        // The answer may arrive after the instance is gone.
        if (exists()) getInstance()->read(news);
    });
}

void VersionManager::read(const Property& news) {
    // Builds that are not newer and impossible numbers are ignored.
    constexpr double highest = 2147483647;
    const double newest = news["version"].number();
    // Compared as a double, so huge numbers can't overflow; 2820.5 is not newer than 2820.
    if (newest < buildNumber + 1 || newest > highest) return;
    needUpdate = true;
    events::versionChecked.send();
}

}  // namespace dov
