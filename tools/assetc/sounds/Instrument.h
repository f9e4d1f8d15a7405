#pragma once

#include <map>
#include <string>
#include <vector>

#include "tools/assetc/core/Text.h"

namespace dov {

/// Something that sounds, put together from pure tones and noise. "sounds/instruments.txt" describes them
/// all.
struct Instrument {
    /// Reads "marimba tones=1:1,4:.2 fade=.9"; one that begins like another ("like=marimba") differs from it.
    static std::map<std::string, Instrument> readAll(const std::vector<ListLine>& lines);

    struct Tone {
        double ratio, level;
    };
    struct Noise {
        double level = 0;
        /// Its middle, in Hz, or as a multiple of the note's frequency when below 20.
        double middle = 1;
        /// How narrow the band around the middle is.
        double narrow = 1;
        double fade = 0.1;
    };

    std::vector<Tone> tones;
    Noise noise;
    /// Seconds until it is at full level, until it can't be heard any more (0: it lasts), and from the note's
    /// end to silence.
    double attack = 0.003, fade = 0, release = 0.06;
    /// It begins that many half tones higher and falls within that time.
    double bend = 0, bendTime = 0.05;
    /// Waves a second, and how far they go in half tones.
    double vibrato = 0, depth = 0;
    /// Frequencies that a throat lets through.
    std::vector<double> throat;
    /// The lowest note that it plays of a chord, and seconds between the strings of one.
    double lowest = 60, strum = 0;
    /// From -1, left, to 1, right.
    double pan = 0;

  private:
    void set(const std::string& name, const std::string& value, const Place& place);
};

/// What an instrument has to play. Notes are counted in half tones, 69 is 440 Hz.
struct Note {
    const Instrument* instrument = nullptr;
    double start = 0, length = 0, pitch = 69, lastPitch = 69, volume = 1;
};

/// "f#4" in half tones.
double readPitch(const std::string& text, const Place& place);

}  // namespace dov
