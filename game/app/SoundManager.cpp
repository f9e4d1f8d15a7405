/*
 * Plays effects and music through the audio engine and loads two tables that map ids to sounds.
 * Music goes through `playBGM`, which remembers a number for the requested track and a handle for
 * the playing one. The number decides whether a request is a repeat, and the handle is what gets
 * stopped.
 */
#include "game/app/SoundManager.h"

#include "engine/base/Format.h"
#include "engine/io/Settings.h"
#include "game/core/tables/MasterTable.h"

namespace dov {
namespace {

constexpr const char* switchKey = "DefaultKeyCanPlaySound";

}  // namespace

void SoundManager::initData() {
    const std::string cues = "talk_event_se.json", sounds = "sound_names.json";
    for (const MasterDataRow& row : ResourceUtils::getMasterData(cues)) {
        SEData& cue = seList.emplace_back();
        MasterColumns(row, cues)("id", cue.id)("name", cue.name);
    }
    for (const MasterDataRow& row : ResourceUtils::getMasterData(sounds)) {
        DataForNote& sound = resourcesForNote.emplace_back();
        MasterColumns columns(row, sounds);
        columns("id", sound.id)("name", sound.name)("filename", sound.filename)("is_bgm", sound.is_bgm);
        if (sound.is_bgm) columns("length", sound.length);
    }
}

SoundManager::DataForNote SoundManager::getDataForSound(int id) const {
    for (const DataForNote& sound : resourcesForNote) {
        if (sound.id == id) return sound;
    }
    // An unknown id gives a default entry whose id is 1, so the empty filename, not the id, shows
    // that nothing was found.
    return {};
}

bool SoundManager::canPlaySound() { return settings().getBool(switchKey, true); }

void SoundManager::playSE(const std::string& path, bool loop) {
    if (canPlaySound()) audio::play(path, loop);
}

void SoundManager::playSEById(int id) {
    for (const SEData& cue : seList) {
        if (cue.id == id) return playSE(format("sounds/%s.mp3", cue.name));
    }
}

void SoundManager::playBGM(const std::string& path, int number, bool force) {
    SoundManager& self = *getInstance();
    if (self.currentBGM == number && !force) return;
    if (self.currentBGMID != audio::none) audio::stop(self.currentBGMID);
    // Set even while the sound is off, so the number tells what was requested last, not what can
    // be heard.
    self.currentBGM = number;
    if (canPlaySound()) self.currentBGMID = audio::play(path, true);
}

void SoundManager::toggleSound(bool on) {
    settings().set(switchKey, on);
    if (on) {
        // Switching off leaves the number as it was, so without `force` the home music would count
        // as already playing and stay silent.
        playBGMHome(true);
    } else {
        audio::stop(getInstance()->currentBGMID);
    }
}

void SoundManager::pauseBGM() {
    // Without this reset, a request for the same number would return early in `playBGM` and the
    // music would stay paused.
    getInstance()->currentBGM = noMusic;
    audio::pauseAll();
}

void SoundManager::resumeBGM() { audio::resumeAll(); }
void SoundManager::stopAllEffects() { audio::stopAll(); }

}  // namespace dov
