#include "game/core/VersionManager.h"

#include "engine/io/Json.h"
#include "engine/net/Http.h"
#include "game/core/Events.h"
#include "game/core/Hosts.h"

namespace dov {

void VersionManager::checkUpdate() {
    http::get(hosts::statics + "/dovrelin/statics/version_android.json", [](const HttpResponse& response) {
        if (exists()) getInstance()->read(response);
    });
}

void VersionManager::read(const HttpResponse& response) {
    // Anything may come back, such as the login page of a café. Numbers that no build can have are no news.
    constexpr double highest = 2147483647;
    const double newest = json::parse(response.body)["version"].number();
    if (response.status != 200 || newest < buildNumber + 1 || newest > highest) return;
    needUpdate = true;
    events::versionChecked.send();
}

}  // namespace dov
