#pragma once

#include <string>

#include "engine/base/Instance.h"
#include "engine/event/Event.h"
#include "engine/net/AssetUpdater.h"

namespace dov {

/// Fetches newer assets from the game's host into a folder of their own, where the game then finds them too.
/// Only the developers' tools use it.
class ResourceManager : public Instance<ResourceManager> {
  public:
    static constexpr const char* ASSETS_DIRECTORY = "assets/";
    /// In per cent.
    static inline constinit Event<float> EVENT_PROGRESS{"__tq_Resource_Event_Progress"};
    static inline constinit Event<> EVENT_FINISHED{"__tq_Resource_Event_Finished"};
    static inline constinit Event<> EVENT_ERRORED{"__tq_Resource_Event_Errored"};

    void initData();
    static std::string getAssetsPath();
    /// Ends an update that is running. False, and no event follows, when the local manifest can't be read.
    bool updateAssets(const std::string& manifestPath);

  private:
    void handle(AssetUpdater::Step step, float percent);

    ref<AssetUpdater> assetsManager;
    int failures = 0;
};

}  // namespace dov
