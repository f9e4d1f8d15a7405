#pragma once

#include <map>
#include <string>
#include <vector>

#include "tools/assetc/core/Text.h"
#include "tools/assetc/sounds/Instrument.h"

namespace dov {

/// Music in text form: tunes of bars, with chords that the accompaniment follows. assets/README.md describes
/// the tokens.
class Score {
  public:
    using Band = std::map<std::string, Instrument>;

    /// Reads music from the lines of a ".score" file.
    Score(const std::vector<ListLine>& lines, const Band& band);
    /// Reads a short sound from one line, beginning with the given word.
    Score(const ListLine& line, size_t word, double seconds, const Band& band);

    double seconds = 0;
    /// The amount of reverb, and the volume relative to other sounds.
    double room = 0, volume = 1;
    std::vector<Note> notes;

  private:
    struct Chord {
        int root = 0, bass = 0;
        std::vector<int> steps;
    };
    /// A token within a bar. `start` and `length` are fractions of the bar.
    struct Token {
        double start, length;
        std::string text;
    };
    using Bar = std::vector<Token>;
    /// The part of one instrument in a tune; it repeats if it is shorter than the tune.
    struct Voice {
        const Instrument* instrument;
        double volume;
        std::vector<Bar> bars;
        Place place;
    };
    struct Tune {
        std::vector<std::vector<Chord>> chords;
        std::vector<Voice> voices;
        size_t bars = 0;
    };

    static std::vector<Bar> readBars(const ListLine& line, size_t& word);
    static Bar readBar(const std::string& text, const Place& place);
    static Chord readChord(const std::string& text, const Place& place);
    static Voice readVoice(const ListLine& line, size_t& word, const Band& band);
    void setOption(const std::string& name, const std::string& value, const Place& place);
    void perform(const Tune& tune);
    void play(const Voice& voice, const Token& token, const Chord* chord, double barStart);
    double timeOf(double partOfBar) const;

    double beatSeconds = 0.5, beats = 4;
    /// Where the second half of a beat begins; 0.5 means no swing.
    double swing = 0.5;
};

}  // namespace dov
