#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Ref.h"

namespace dov {

struct HttpResponse;

/// Updates the files of a folder from a host. A manifest is a JSON object:
///
///     {"remote": "/path/of/the/hosts.manifest",
///      "assets": {"images/a.png": {"size": 120, "sha256": "9f86…"}}}
///
/// The local manifest names the host's manifest and lists the packaged files. The host's manifest lists the
/// files that are in its own folder on the host. Each download is checked by size and digest, and no file is
/// moved into the local folder before all have arrived. Destroying the updater cancels the update.
class AssetUpdater : public Made<AssetUpdater, Ref> {
  public:
    enum class Step { manifestMissing, manifestBroken, alreadyCurrent, progress, finished, failed };
    /// `percent` is the downloaded share of the bytes that this update needs.
    using Report = std::function<void(Step step, float percent)>;

    /// Returns false if the local manifest can't be read. `host` is a URL without a path; `storage` ends in
    /// "/".
    bool init(const std::string& localManifest, const std::string& host, const std::string& storage,
              Report report);
    void update();
    /// Call this after `failed`, to download the files that are still missing.
    void downloadFailedAssets();

  private:
    struct Asset {
        size_t size = 0;
        std::string digest;
        bool operator==(const Asset&) const = default;
        bool describes(const std::string& bytes) const;
    };
    using Assets = std::map<std::string, Asset>;

    static std::optional<Assets> readAssets(const std::string& manifest);
    void compare(const HttpResponse& response);
    bool isCurrent(const std::string& name, const Asset& asset) const;
    void receive(const std::string& name, const HttpResponse& response);
    bool moveIn() const;
    float percent() const;

    std::string remoteManifest;
    std::string storage;
    Report report;
    Assets packaged;
    Assets wanted;
    std::map<std::string, std::string> arrived;
    int underWay = 0;
};

}  // namespace dov
