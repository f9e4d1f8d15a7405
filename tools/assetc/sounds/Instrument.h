#pragma once

#include <map>
#include <string>
#include <vector>

#include "tools/assetc/core/Text.h"

namespace dov {

/// A synthetic instrument, made of pure tones and noise. "sounds/instruments.txt" defines all of them.
struct Instrument {
    /// Reads lines like "marimba tones=1:1,4:.2 fade=.9"; "like=marimba" copies the values of another
    /// instrument.
    static std::map<std::string, Instrument> readAll(const std::vector<ListLine>& lines);

    struct Tone {
        double ratio, level;
    };
    struct Noise {
        double level = 0;
        /// The centre frequency in Hz or, if below 20, as a multiple of the note's frequency.
        double middle = 1;
        /// The sharpness of the band-pass filter: higher values are narrower.
        double narrow = 1;
        double fade = 0.1;
    };

    std::vector<Tone> tones;
    Noise noise;
    /// Seconds to full level, seconds to silence at middle C (0: the tone is sustained), and seconds from the
    /// note's end to silence.
    double attack = 0.003, fade = 0, release = 0.06;
    /// Pitch bend: the note begins this many semitones higher and falls within that time.
    double bend = 0, bendTime = 0.05;
    /// Vibrato: cycles per second, and depth in semitones.
    double vibrato = 0, depth = 0;
    /// The formants of a voice, in Hz.
    std::vector<double> throat;
    /// The lowest note for tokens that name no pitch, and the seconds between the notes of a chord.
    double lowest = 60, strum = 0;
    /// The stereo position, from -1 (left) to 1 (right).
    double pan = 0;

  private:
    void set(const std::string& name, const std::string& value, const Place& place);
};

/// A note for an instrument to play. Pitches are in semitones; 69 is 440 Hz.
struct Note {
    const Instrument* instrument = nullptr;
    double start = 0, length = 0, pitch = 69, lastPitch = 69, volume = 1;
};

/// Converts a note like "f#4" to semitones.
double readPitch(const std::string& text, const Place& place);

}  // namespace dov
