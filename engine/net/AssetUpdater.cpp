/*
 * Brings a folder up to date with the files that a host's manifest lists. After a successful init,
 * update fetches that manifest, and compare collects the files that differ in wanted and requests
 * them. Each response reaches receive, which keeps matching files in arrived; once the last
 * request of the round is back, it moves them all into the folder or reports a failure. Both maps
 * outlive a round with missing files, so downloadFailedAssets requests only the rest. The HTTP
 * callbacks hold weak handles and do nothing once the updater is gone.
 */
#include "engine/net/AssetUpdater.h"

#include <openssl/sha.h>

#include <algorithm>
#include <cctype>
#include <filesystem>

#include "engine/io/Files.h"
#include "engine/io/Json.h"
#include "engine/net/Http.h"

namespace dov {
namespace {

namespace fs = std::filesystem;

constexpr double largestFile = 16 * 1024 * 1024;
constexpr double largestUpdate = 256 * 1024 * 1024;  // held in memory until the download is complete
// Begins with a dot, which isSafeName refuses, so no asset can have a path in here.
constexpr const char* stagingFolder = ".incoming/";

// The result is in lower case and is compared as text, so a manifest must give its digests in
// lower case, too.
std::string sha256(const std::string& bytes) {
    unsigned char digest[SHA256_DIGEST_LENGTH];
    SHA256(reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size(), digest);
    std::string hex;
    for (const unsigned char byte : digest)
        hex += {"0123456789abcdef"[byte >> 4], "0123456789abcdef"[byte & 15]};
    return hex;
}

/// Names become part of paths and URLs, so only plain characters are allowed, and no part of a name may be
/// empty or begin with a dot.
bool isSafeName(const std::string& name) {
    // Takes an unsigned char because std::isalnum is undefined for negative values.
    const auto isPlain = [](unsigned char c) {
        return std::isalnum(c) || c == '_' || c == '-' || c == '.' || c == '@' || c == '/';
    };
    // With the added slashes, two searches also cover both ends: "../a" becomes "/../a/" and
    // contains "/.", while "a/" and an empty name produce "//".
    const std::string path = "/" + name + "/";
    return std::ranges::all_of(name, isPlain) && path.find("/.") == std::string::npos &&
           path.find("//") == std::string::npos;
}

bool makeFolderOf(const std::string& file) {
    std::error_code fault;
    // The return value would also be false for a folder that already exists, so only the error
    // code tells.
    fs::create_directories(fs::path(file).parent_path(), fault);
    return !fault;
}

}  // namespace

bool AssetUpdater::Asset::describes(const std::string& bytes) const {
    return bytes.size() == size && sha256(bytes) == digest;
}

// One bad entry rejects the whole manifest, so an update never works from part of a list.
std::optional<AssetUpdater::Assets> AssetUpdater::readAssets(const std::string& manifest) {
    const Property all = json::parse(manifest);
    if (!all["assets"].isMap()) return {};
    Assets assets;
    double total = 0;
    for (const auto& [name, entry] : all["assets"].map()) {
        const double size = entry["size"].number(-1);
        total += size;
        // The limits are checked on doubles, before the cast: casting a negative or far too large
        // double to size_t is undefined.
        if (!isSafeName(name) || size < 0 || size > largestFile || total > largestUpdate) return {};
        assets[name] = {static_cast<size_t>(size), entry["sha256"].text()};
    }
    return assets;
}

bool AssetUpdater::init(const std::string& localManifest, const std::string& host, const std::string& folder,
                        Report told) {
    const std::string text = files::read(localManifest);
    const std::optional<Assets> assets = readAssets(text);
    const std::string path = json::parse(text)["remote"].text();
    // The path is appended directly to the host, so it has to bring its own slash. The members
    // stay unchanged if init fails.
    if (!assets || !path.starts_with("/")) return false;
    packaged = *assets;
    remoteManifest = host + path;
    storage = folder;
    report = std::move(told);
    return true;
}

void AssetUpdater::update() {
    http::get(remoteManifest, [self = weak<AssetUpdater>(this)](const HttpResponse& response) {
        if (const ref<AssetUpdater> held = self.get()) held->compare(response);
    });
}

void AssetUpdater::compare(const HttpResponse& response) {
    if (!response.isOk()) return report(Step::manifestMissing, 0);
    const std::optional<Assets> offered = readAssets(response.body);
    if (!offered) return report(Step::manifestBroken, 0);
    for (const auto& [name, asset] : *offered)
        if (!isCurrent(name, asset)) wanted[name] = asset;
    if (wanted.empty()) return report(Step::alreadyCurrent, 100);
    downloadFailedAssets();
}

// A file in the storage folder takes precedence over the packaged one, so it is the one checked,
// even if the packaged entry matches.
bool AssetUpdater::isCurrent(const std::string& name, const Asset& asset) const {
    if (files::exists(storage + name)) return asset.describes(files::read(storage + name));
    const auto found = packaged.find(name);
    return found != packaged.end() && found->second == asset;
}

void AssetUpdater::downloadFailedAssets() {
    // Keeps everything up to the last slash: "host/a/b.manifest" gives "host/a/".
    const std::string folder = remoteManifest.substr(0, remoteManifest.rfind('/') + 1);
    for (const auto& entry : wanted) {
        const std::string& name = entry.first;
        if (arrived.contains(name)) continue;
        // Responses come in a later frame, so the count is complete before receive first lowers
        // it.
        ++underWay;
        // The declared size is also the limit, so a file that is too long is aborted early.
        http::send({.url = folder + name, .longestAnswer = entry.second.size},
                   [self = weak<AssetUpdater>(this), name](const HttpResponse& response) {
                       if (const ref<AssetUpdater> held = self.get()) held->receive(name, response);
                   });
    }
}

void AssetUpdater::receive(const std::string& name, const HttpResponse& response) {
    if (response.isOk() && wanted[name].describes(response.body)) {
        arrived[name] = response.body;
        report(Step::progress, percent());
    }
    if (--underWay > 0) return;
    if (arrived.size() < wanted.size()) return report(Step::failed, percent());
    if (moveIn()) return report(Step::finished, 100);
    // Otherwise downloadFailedAssets would find every file arrived, send nothing and never report
    // again.
    arrived.clear();
    report(Step::failed, 0);
}

/// Writes all files to a staging folder first, so that a full disk, or a folder in the place of a file,
/// leaves all old files unchanged.
bool AssetUpdater::moveIn() const {
    const std::string staging = storage + stagingFolder;
    std::error_code ignored;
    const auto stage = [&](const auto& file) {
        return !fs::is_directory(storage + file.first, ignored) && makeFolderOf(staging + file.first) &&
               makeFolderOf(storage + file.first) && files::write(staging + file.first, file.second);
    };
    const auto move = [&](const auto& file) {
        return files::rename(staging + file.first, storage + file.first);
    };
    // all_of stops at the first failure, and no rename starts before every file is staged.
    const bool isDone = std::ranges::all_of(arrived, stage) && std::ranges::all_of(arrived, move);
    fs::remove_all(staging, ignored);
    return isDone;
}

// Weighs files by size: with 100 of 400 bytes here it returns 25. If all wanted files are empty,
// it returns 100 instead of dividing by zero.
float AssetUpdater::percent() const {
    size_t all = 0;
    size_t here = 0;
    for (const auto& [name, asset] : wanted) {
        all += asset.size;
        if (arrived.contains(name)) here += asset.size;
    }
    return all == 0 ? 100 : 100 * static_cast<float>(here) / static_cast<float>(all);
}

}  // namespace dov
