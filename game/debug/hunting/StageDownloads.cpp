/*
 * Downloads debug stages and the list of arena stages, and turns them into objects for the chase.
 * A stage travels through one file in the writable folder: loadAndSaveDebugData overwrites it, and
 * getStageForDebug reads it, so the stage played is the one saved last. Downloads answer later
 * through callbacks, and failures go through failDownload, which shows a message before calling
 * the caller's handler.
 */
#include <algorithm>
#include <cctype>
#include <charconv>

#include "engine/base/Log.h"
#include "engine/io/Files.h"
#include "engine/io/Json.h"
#include "engine/net/Http.h"
#include "game/chase/Stage.h"
#include "game/chase/StageManager.h"
#include "game/core/Hosts.h"
#include "game/core/tables/ResourceUtils.h"
#include "game/debug/frame/DebugKit.h"

namespace dov {

// The part of StageManager that is only built with the debug tools.

namespace {

constexpr char downloadTitle[] = "ステージDL";

std::string debugStagePath() { return files::writableFolder() + "stage_debug.json"; }

void logAnswer(const HttpResponse& response, const std::string& url) {
    log::info(format("responseCode:%d %s", response.status, url));
}

void failDownload(const std::function<void()>& failed) {
    debug::tell("DLエラー", downloadTitle);
    if (failed) failed();
}

/// Whether the text is a stage that the chase can load.
bool isStageFile(const std::string& text) {
    constexpr int mostLanes = 5;
    const double lanes = json::parse(text)["line_num"].number();
    return lanes >= 1 && lanes <= mostLanes;
}

// Reads the leading digits and gives 0 if there are none: "90" gives 90, "12.5" gives 12 and "abc"
// gives 0.
int numberIn(const Property& member) {
    const std::string text = member.text();
    int number = 0;
    std::from_chars(text.data(), text.data() + text.size(), number);
    return number;
}

}  // namespace

ref<Stage> StageManager::getStageForDebug() {
    const std::string text = files::read(debugStagePath());
    const std::string name = json::parse(text)["name"].text();
    const auto& rows = ResourceUtils::getMasterData("minigame_stages.json");
    const auto found =
        std::ranges::find(rows, name, [](const MasterDataRow& row) { return row.text("stage_name"); });
    // A name without a match in the master data falls back to the first row. The downloaded text
    // is then parsed into the stage that this row created.
    ref<Stage> stage = Stage::create(found == rows.end() ? rows.at(0) : *found);
    stage->parseData(text);
    return stage;
}

void StageManager::loadFromServer() {
    // Without callbacks, success is reported by a message box.
    loadAndSaveDebugData(hosts::statics + "/dovrelin/debug/stage_debug.json");
}

void StageManager::loadArenaDebugStage(const std::string& id, Callback done, Callback failed) {
    // The id comes from a downloaded list and becomes part of a URL.
    const auto isPlain = [](unsigned char c) { return std::isalnum(c) || c == '_' || c == '-'; };
    if (!std::ranges::all_of(id, isPlain)) return failDownload(failed);
    loadAndSaveDebugData(hosts::statics + format("/stages/%s.json", id), std::move(done), std::move(failed));
}

void StageManager::loadAndSaveDebugData(const std::string& url, Callback done, Callback failed) {
    http::get(url, [url, done = std::move(done), failed = std::move(failed)](const HttpResponse& response) {
        logAnswer(response, url);
        // The order matters: the file is written only after status and contents have passed, so a
        // bad answer leaves the earlier stage in place. A failed write counts as a failed
        // download.
        if (response.status != 200 || !isStageFile(response.body) ||
            !files::write(debugStagePath(), response.body))
            return failDownload(failed);
        if (done) {
            done();
        } else {
            debug::tell("DL完了", downloadTitle);
        }
    });
}

void StageManager::loadArenaListForDebug(std::function<void(const std::vector<ArenaDebugData>&)> done) {
    const std::string url = hosts::statics + "/dovrelin/debug/arena_list_debug.json";
    http::get(url, [url, done = std::move(done)](const HttpResponse& response) {
        logAnswer(response, url);
        // The caller still gets an answer, an empty list, after the error message.
        if (response.status != 200) return failDownload([&] { done({}); });
        const Property list = json::parse(response.body);
        std::vector<ArenaDebugData> entries;
        for (const Property& entry : list.list()) {
            entries.push_back({entry["id"].text(), numberIn(entry["limit_time_sec"]),
                               numberIn(entry["target_speed"]), numberIn(entry["start_distance"])});
        }
        done(entries);
    });
}

}  // namespace dov
