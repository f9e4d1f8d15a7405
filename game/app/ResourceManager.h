#pragma once

#include <string>

#include "engine/base/Instance.h"
#include "engine/event/Event.h"
#include "engine/net/AssetUpdater.h"

namespace dov {

/// Downloads newer assets to a folder that the game then searches, too. Only the developers' tools use it.
class ResourceManager : public Instance<ResourceManager> {
  public:
    static constexpr const char* ASSETS_DIRECTORY = "assets/";
    /// Progress in per cent.
    static inline constinit Event<float> EVENT_PROGRESS{"__tq_Resource_Event_Progress"};
    static inline constinit Event<> EVENT_FINISHED{"__tq_Resource_Event_Finished"};
    static inline constinit Event<> EVENT_ERRORED{"__tq_Resource_Event_Errored"};

    void initData();
    static std::string getAssetsPath();
    /// Starts an update and ends a running one. When the local manifest can't be read, it returns false and
    /// sends no event.
    bool updateAssets(const std::string& manifestPath);

  private:
    void handle(AssetUpdater::Step step, float percent);

    ref<AssetUpdater> assetsManager;
    int failures = 0;
};

}  // namespace dov
