#pragma once

#include <string>

namespace dov::audio {

inline constexpr int none = -1;

/// Plays a file and returns the id of that voice, `none` when it can't. Looped files are music and streamed;
/// there is one at a time. Others are loaded whole and may sound many times at once.
int play(const std::string& file, bool loop = false, float volume = 1);
void stop(int id);
void stopAll();
/// Pauses all voices that are playing; what is played afterwards is heard. New music drops the paused
/// effects: they belong to a screen that is gone.
void pauseAll();
void resumeAll();
/// Loads an effect ahead. Safe on any thread.
void preload(const std::string& file);

/// Opens the device; without one (tests, servers) everything is silent but keeps its ids.
void open(bool silent);
void close();

/// For tests: how often a file was played since `open`, and whether a voice is still playing. In silence
/// effects end at once, music stays.
int playCount(const std::string& file);
bool isPlaying(int id);
/// There is music, and it is not paused.
bool isMusicHeard();

}  // namespace dov::audio
