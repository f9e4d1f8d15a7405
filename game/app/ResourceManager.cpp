/*
 * Runs one asset update at a time and turns the updater's steps into events for progress, success
 * or error.
 */
#include "game/app/ResourceManager.h"

#include "engine/io/Files.h"
#include "game/core/Hosts.h"

namespace dov {

void ResourceManager::initData() { files::addSearchPath(getAssetsPath()); }

std::string ResourceManager::getAssetsPath() { return files::writableFolder() + ASSETS_DIRECTORY; }

bool ResourceManager::updateAssets(const std::string& manifestPath) {
    failures = 0;
    assetsManager =
        AssetUpdater::create(manifestPath, hosts::statics, getAssetsPath(),
                             [this](AssetUpdater::Step step, float percent) { handle(step, percent); });
    if (!assetsManager) return false;
    assetsManager->update();
    return true;
}

void ResourceManager::handle(AssetUpdater::Step step, float percent) {
    using enum AssetUpdater::Step;
    constexpr int retries = 4;
    if (step == progress) return EVENT_PROGRESS.send(percent);
    // Failures are counted over the whole update: the first four each start another download of
    // the failed assets, and the fifth ends it with `EVENT_ERRORED`.
    if (step == failed && ++failures <= retries) return assetsManager->downloadFailedAssets();
    // Cleared before the event is sent, so that an updater started by a listener isn't thrown away
    // here.
    assetsManager = nullptr;
    (step == finished || step == alreadyCurrent ? EVENT_FINISHED : EVENT_ERRORED).send();
}

}  // namespace dov
