/*
 * Plays one looping piece of music and a limited number of effects through SDL_mixer, and hands
 * out ids from one sequence for both. Without a device, `play` still finds the file, counts it and
 * returns an id, so silent runs follow the same path. Effects stay cached until `close`.
 * `hasDevice` is atomic and checked again under the lock, because a preloading thread may meet a
 * closing device.
 */
#include "engine/audio/Audio.h"

#include <SDL_mixer.h>

#include <algorithm>
#include <atomic>
#include <map>
#include <memory>
#include <mutex>

#include "engine/audio/Limiter.h"
#include "engine/base/Log.h"
#include "engine/io/Files.h"

namespace dov::audio {
namespace {

constexpr int frequency = 44100;
// At 44100 Hz, about 23 ms, which adds to the delay before a sound is heard.
constexpr int samplesAhead = 1024;
constexpr int channelCount = 32;  // effects at the same time; any further one is dropped

struct FreeChunk {
    void operator()(Mix_Chunk* chunk) const { Mix_FreeChunk(chunk); }
};
struct FreeMusic {
    void operator()(Mix_Music* music) const { Mix_FreeMusic(music); }
};
using Effect = std::shared_ptr<Mix_Chunk>;

std::atomic<bool> hasDevice = false;
int lastId = 0;
int musicId = none;
bool isMusicPaused = false;
std::unique_ptr<Mix_Music, FreeMusic> music;
struct Voice {
    int id = none;
    Effect effect;  // keeps the samples loaded while they play
};
// One entry per mixer channel. An entry stays after its effect has ended, until the channel is
// used again or `close` empties it.
Voice voices[channelCount];
std::map<std::string, int> counts;

// `decoding` guards `effects`, which preloading threads also use.
std::mutex decoding;
std::map<std::string, Effect> effects;

Limiter limiter;  // used by the mixer's thread while the device is open

// Gets the finished mix of all channels. The cast relies on the float format that `open` asks for:
// 4096 bytes are 1024 samples.
void limit(void*, Uint8* mix, int bytes) {
    limiter.process({reinterpret_cast<float*>(mix), static_cast<size_t>(bytes) / sizeof(float)});
}

// 0.5 becomes 64 of 128; values outside 0 to 1 are clamped.
int toVolume(float volume) { return static_cast<int>(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME); }

// Decodes under the lock, so two threads don't load the same file twice. A failed load leaves an
// empty entry, and the next call tries again.
Effect load(const std::string& path) {
    std::lock_guard lock(decoding);
    if (!hasDevice) return nullptr;  // the device was closed while a preloading thread waited for the lock
    Effect& effect = effects[path];
    if (!effect) effect = Effect(Mix_LoadWAV(path.c_str()), FreeChunk());
    return effect;
}

void stopMusic() {
    if (hasDevice) Mix_HaltMusic();
    music.reset();
    musicId = none;
    isMusicPaused = false;
}

// Effects held by `pauseAll` would otherwise keep their channels and sound at the next
// `resumeAll`, over the new music.
void dropHeldEffects() {
    for (int channel = 0; channel < channelCount; ++channel)
        if (Mix_Paused(channel)) Mix_HaltChannel(channel);
}

bool startMusic(const std::string& path, float volume) {
    // The old music ends even when the new file can't be loaded.
    stopMusic();
    if (!hasDevice) return true;
    dropHeldEffects();
    {
        std::lock_guard lock(decoding);
        music.reset(Mix_LoadMUS(path.c_str()));
    }
    Mix_VolumeMusic(toVolume(volume));
    return music && Mix_PlayMusic(music.get(), -1) == 0;
}

bool startEffect(const std::string& path, float volume, int id) {
    if (!hasDevice) return true;
    const Effect effect = load(path);
    if (!effect) return false;
    const int channel = Mix_PlayChannel(-1, effect.get(), 0);
    if (channel < 0) return true;  // all channels are busy, which is no error
    // A channel keeps the volume of its previous effect, so it is set for each new one, once the
    // mixer has chosen the channel.
    Mix_Volume(channel, toVolume(volume));
    voices[channel] = {id, effect};
    return true;
}

}  // namespace

int play(const std::string& file, bool loop, float volume) {
    const std::string path = files::find(file);
    // The id is used up only on success. An effect dropped for lack of a channel also counts as a
    // success: it gets an id, but `isPlaying` is false for it.
    const int id = lastId + 1;
    if (path.empty() || !(loop ? startMusic(path, volume) : startEffect(path, volume, id))) {
        log::errorOnce("Can't play the sound " + file);
        return none;
    }
    if (loop) musicId = id;
    ++counts[file];
    return lastId = id;
}

void stop(int id) {
    // Unused voices and absent music have this id too, so they would all match.
    if (id == none) return;
    if (id == musicId) stopMusic();
    for (int channel = 0; hasDevice && channel < channelCount; ++channel)
        if (voices[channel].id == id) Mix_HaltChannel(channel);
}

void stopAll() {
    stopMusic();
    if (hasDevice) Mix_HaltChannel(-1);
}

void pauseAll() {
    // Noted even without a device, so `isMusicHeard` answers the same in silent runs.
    isMusicPaused = true;
    if (!hasDevice) return;
    Mix_PauseMusic();
    Mix_Pause(-1);
}

void resumeAll() {
    isMusicPaused = false;
    if (!hasDevice) return;
    Mix_ResumeMusic();
    Mix_Resume(-1);
}

void preload(const std::string& file) {
    const std::string path = files::find(file);
    if (hasDevice && !path.empty()) load(path);
}

void open(bool silent) {
    close();
    if (silent) return;
    // Mixed as floats, so that a sum that is too loud reaches the limiter unclipped.
    if (Mix_OpenAudio(frequency, AUDIO_F32SYS, MIX_DEFAULT_CHANNELS, samplesAhead) != 0) {
        log::warning(std::string("Can't open the audio device: ") + Mix_GetError());
        return;
    }
    Mix_Init(MIX_INIT_MP3);
    Mix_AllocateChannels(channelCount);
    // Reset before it is registered, as the mixer's thread may use it from then on.
    limiter = {};
    Mix_SetPostMix(limit, nullptr);
    hasDevice = true;
}

void close() {
    stopAll();
    counts.clear();
    // Waits for a file that is being decoded. The samples are then freed while the mixer is still
    // open. `lastId` runs on, so an old id can't match a later sound.
    std::lock_guard lock(decoding);
    for (Voice& voice : voices) voice = {};
    effects.clear();
    if (hasDevice) {
        Mix_SetPostMix(nullptr, nullptr);
        Mix_CloseAudio();
    }
    hasDevice = false;
}

int playCount(const std::string& file) {
    const auto found = counts.find(file);
    return found == counts.end() ? 0 : found->second;
}

bool isMusicHeard() { return musicId != none && !isMusicPaused; }

bool isPlaying(int id) {
    if (id == none) return false;
    // Music counts as playing while paused, and without a device too. An effect that is paused
    // also counts, since `Mix_Playing` doesn't look at pauses.
    if (id == musicId) return true;
    for (int channel = 0; hasDevice && channel < channelCount; ++channel)
        if (voices[channel].id == id) return Mix_Playing(channel) != 0;
    return false;
}

}  // namespace dov::audio
