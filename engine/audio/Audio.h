#pragma once

#include <string>

namespace dov::audio {

inline constexpr int none = -1;

/// Plays a file and returns the id of its voice, or `none` on failure. A looped file is music: it is streamed
/// and replaces the music before it. Other files are effects: they are loaded whole and may overlap.
int play(const std::string& file, bool loop = false, float volume = 1);
void stop(int id);
void stopAll();
/// Pauses all playing voices; voices started later are audible. Starting new music stops the paused effects,
/// because their screen is gone.
void pauseAll();
void resumeAll();
/// Loads an effect in advance. Thread-safe.
void preload(const std::string& file);

/// Opens the audio device. Without one (tests, servers) nothing is audible, but `play` still returns ids.
void open(bool silent);
void close();

/// For tests: how often a file was played since `open`, and what is playing now. Without a device, effects
/// end at once, but music keeps playing.
int playCount(const std::string& file);
bool isPlaying(int id);
bool isMusicHeard();

}  // namespace dov::audio
