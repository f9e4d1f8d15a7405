/*
 * Turns music written as text into a flat list of notes timed in seconds. Lines are cut into bars,
 * bars into tokens placed by fractions of the bar, and chord names into semitones. Performing a
 * tune then walks its voices bar by bar, matches the tokens with the chords of that bar and
 * appends to `notes`. `seconds` links the tunes: it is the time at which the next one begins and,
 * after the last, the length of the piece.
 */
#include "tools/assetc/sounds/Score.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace dov {

namespace {

/// The chord types by their suffix, such as "m7", as semitones above the root.
const std::map<std::string, std::vector<int>> chordKinds = {
    {"", {0, 4, 7}},         {"m", {0, 3, 7}},       {"7", {0, 4, 7, 10}}, {"m7", {0, 3, 7, 10}},
    {"maj7", {0, 4, 7, 11}}, {"6", {0, 4, 7, 9}},    {"m6", {0, 3, 7, 9}}, {"sus4", {0, 5, 7}},
    {"sus2", {0, 2, 7}},     {"add9", {0, 2, 4, 7}}, {"dim", {0, 3, 6}},   {"9", {0, 4, 10, 14}}};

// Gives the lowest pitch from `lowest` on that is whole octaves away from `tone`. The remainder of
// a negative difference is negative, hence the added 12: for 55 and 0, -55 % 12 is -7, which
// becomes 5 and gives 60.
int above(double lowest, int tone) {
    const int from = static_cast<int>(std::ceil(lowest));
    return from + ((tone - from) % 12 + 12) % 12;
}

}  // namespace

// Options are accepted only before the first tune. After it, a line that is not tune, play or
// chords is read as a voice of the current tune.
Score::Score(const std::vector<ListLine>& lines, const Band& band) {
    std::map<std::string, Tune> tunes;
    Tune* tune = nullptr;
    for (const ListLine& line : lines) {
        const std::string& first = line.words[0];
        if (line.words.size() < 2) throw Fault(line.place, "this line has no value");
        if (first == "tune") {
            // A name used again continues the same tune. The pointer stays valid because a map
            // doesn't move its elements when others are added.
            tune = &tunes[line.words[1]];
        } else if (first == "play") {
            for (size_t i = 1; i < line.words.size(); i++) {
                const auto found = tunes.find(line.words[i]);
                if (found == tunes.end())
                    throw Fault(line.place, "there is no tune " + line.words[i] + " above");
                // The notes are made at once, so a tune plays with the chords and voices it has so
                // far.
                perform(found->second);
            }
        } else if (!tune) {
            setOption(first, line.words[1], line.place);
        } else if (first == "chords") {
            size_t word = 1;
            for (const Bar& bar : readBars(line, word)) {
                tune->chords.emplace_back();
                for (const Token& token : bar)
                    tune->chords.back().push_back(readChord(token.text, line.place));
            }
            tune->bars = tune->chords.size();
        } else {
            size_t word = 0;
            tune->voices.push_back(readVoice(line, word, band));
            // A voice can make the tune longer than its chords; perform() then repeats the chords.
            tune->bars = std::max(tune->bars, tune->voices.back().bars.size());
        }
    }
}

Score::Score(const ListLine& line, size_t word, double length, const Band& band) {
    // With one beat to the bar, the single bar fills the whole sound: two tokens in 0.4 seconds
    // last 0.2 each. `seconds` itself stays 0 until perform() adds the bar.
    beatSeconds = length;
    beats = 1;
    // The first word without = is taken as an instrument, so a vol= behind the instrument's name
    // is left to readVoice().
    for (size_t equals;
         word < line.words.size() && (equals = line.words[word].find('=')) != std::string::npos; word++)
        setOption(line.words[word].substr(0, equals), line.words[word].substr(equals + 1), line.place);
    Tune tune{{}, {}, 1};
    while (word < line.words.size()) tune.voices.push_back(readVoice(line, word, band));
    perform(tune);
}

void Score::setOption(const std::string& name, const std::string& value, const Place& place) {
    const double number = readNumber(value, place);
    if (name == "tempo")
        beatSeconds = 60 / number;
    else if (name == "beats")
        beats = number;
    else if (name == "swing")
        swing = number;
    else if (name == "room")
        room = number;
    else if (name == "volume")
        volume = number;
    else
        throw Fault(place, "a score has no option " + name);
}

/// Reads bars such as "| c5 - e5 (d5 c5) | . |".
std::vector<Score::Bar> Score::readBars(const ListLine& line, size_t& word) {
    if (word == line.words.size() || line.words[word] != "|") throw Fault(line.place, "a bar begins with |");
    std::vector<Bar> bars;
    std::string text;
    for (word++; word < line.words.size() && line.words[word] != "+"; word++) {
        if (line.words[word] == "|") {
            bars.push_back(readBar(text, line.place));
            text.clear();
        } else {
            // The added space matters for the last token too, since readBar() completes a word
            // only at a space or bracket.
            text += line.words[word] + " ";
        }
    }
    if (!text.empty() || bars.empty()) throw Fault(line.place, "the last bar does not end with |");
    return bars;
}

/// The tokens of a bar have the same length; those in brackets share the length of one token.
Score::Bar Score::readBar(const std::string& text, const Place& place) {
    struct Group {
        double start = 0, length = 1;
        Bar tokens;
    };
    // The length of a token is known only when its group ends, so positions are counted first and scaled
    // then.
    std::vector<Group> open(1);
    // While a group is open, its `start` counts the tokens and closed brackets in it, which is
    // also the index of the next one. Tokens from a bracket arrive as fractions of one place and
    // are shifted to that index.
    const auto put = [&](Bar tokens) {
        Group& group = open.back();
        const auto index = group.start++;
        for (Token& token : tokens)
            group.tokens.push_back({index + token.start, token.length, std::move(token.text)});
    };
    // Dividing by the count turns places into fractions. In "c5 - e5 (d5 c5)" the bracket gives c5
    // start 0.5 and length 0.5; as fourth of four places it becomes 3.5 / 4 = 0.875 and 0.125.
    const auto scaled = [](Group group) {
        for (Token& token : group.tokens) {
            token.start /= group.start;
            token.length /= group.start;
        }
        return group.tokens;
    };
    std::string word;
    for (const char letter : text) {
        if (letter != ' ' && letter != '(' && letter != ')') {
            word += letter;
            continue;
        }
        if (!word.empty()) put({{0, 1, std::exchange(word, {})}});
        if (letter == '(') open.emplace_back();
        if (letter != ')') continue;
        // The first group is the bar itself, so a bracket can't close it. Empty brackets are
        // refused as well, which keeps scaled() from dividing by zero.
        if (open.size() == 1 || open.back().tokens.empty())
            throw Fault(place, "the brackets of a bar don't match");
        Group group = std::move(open.back());
        open.pop_back();
        put(scaled(std::move(group)));
    }
    if (open.size() != 1 || open.back().tokens.empty()) throw Fault(place, "a bar is empty or not closed");
    return scaled(std::move(open.back()));
}

// Splits a name into root, suffix and an optional bass: "F#m7/E" has the root F#, the suffix "m7"
// and the bass E. Without a slash the root is the bass.
Score::Chord Score::readChord(const std::string& text, const Place& place) {
    const size_t slash = text.find('/');
    // readPitch() is given an octave, but which one doesn't matter: above() later keeps only the
    // place within the octave.
    const auto tone = [&](std::string name) {
        name[0] = static_cast<char>(std::tolower(static_cast<unsigned char>(name[0])));
        return static_cast<int>(readPitch(name + "0", place));
    };
    const size_t letters = text.size() > 1 && (text[1] == '#' || text[1] == 'b') ? 2 : 1;
    const auto kind =
        chordKinds.find(text.substr(letters, slash == std::string::npos ? slash : slash - letters));
    if (kind == chordKinds.end()) throw Fault(place, "unknown chord " + text);
    const int root = tone(text.substr(0, letters));
    return {root, slash == std::string::npos ? root : tone(text.substr(slash + 1)), kind->second};
}

/// Reads a voice such as "flute vol=.7 | … |".
Score::Voice Score::readVoice(const ListLine& line, size_t& word, const Band& band) {
    const std::string& name = line.words[word++];
    const auto instrument = band.find(name);
    if (instrument == band.end()) throw Fault(line.place, "there is no instrument " + name);
    // The voice, and later its notes, point into the band, so the band must outlive the score's
    // use.
    Voice voice{&instrument->second, 1, {}, line.place};
    if (word < line.words.size() && line.words[word].starts_with("vol="))
        voice.volume = readNumber(line.words[word++].substr(4), line.place);
    voice.bars = readBars(line, word);
    if (word < line.words.size()) word++;  // the "+" before the next voice
    return voice;
}

void Score::perform(const Tune& tune) {
    for (const Voice& voice : tune.voices) {
        // Index of the first note of the latest strike. It is kept across bars, so a "-" at the
        // start of a bar holds notes from the bar before; at the start of a voice it finds none to
        // hold.
        size_t struck = notes.size();
        for (size_t bar = 0; bar < tune.bars; bar++) {
            const double start = seconds + static_cast<double>(bar) * beats * beatSeconds;
            for (const Token& token : voice.bars[bar % voice.bars.size()]) {
                if (token.text == ".") continue;
                if (token.text == "-") {
                    // The length is measured from each note's own start, so strummed notes that
                    // are held end together.
                    const double end = start + timeOf(token.start + token.length);
                    for (size_t i = struck; i < notes.size(); i++) notes[i].length = end - notes[i].start;
                    continue;
                }
                struck = notes.size();
                const Chord* chord = nullptr;
                if (!tune.chords.empty()) {
                    const auto& chords = tune.chords[bar % tune.chords.size()];
                    // The chords of a bar share it equally: with two, a token at 0.5 gets the
                    // second. The small addition keeps a product such as 1/3 * 3 from being cut
                    // down to the chord before.
                    chord =
                        &chords[static_cast<size_t>(token.start * static_cast<double>(chords.size()) + 1e-6)];
                }
                play(voice, token, chord, start);
            }
        }
    }
    seconds += static_cast<double>(tune.bars) * beats * beatSeconds;
}

void Score::play(const Voice& voice, const Token& token, const Chord* chord, double barStart) {
    std::string text = token.text;
    Note note{voice.instrument, barStart + timeOf(token.start), 0, 0, 0, voice.volume};
    // Taken as the difference of two times, because swing makes equal fractions of a bar last
    // differently.
    note.length = barStart + timeOf(token.start + token.length) - note.start;
    // Marks add up, so "x!!" is 1.35 * 1.35 = 1.82 times as loud. At least one character is left
    // as the token.
    for (; text.size() > 1 && (text.back() == '!' || text.back() == '?'); text.pop_back())
        note.volume *= text.back() == '!' ? 1.35 : 0.6;

    // Each note added by one token starts `strum` seconds after the one before.
    const auto add = [&](double pitch, double lastPitch) {
        note.pitch = pitch;
        note.lastPitch = lastPitch;
        notes.push_back(note);
        note.start += voice.instrument->strum;
    };
    const double lowest = voice.instrument->lowest;
    if (text == "o") return add(lowest, lowest);
    // Named pitches: "c5+e5" sounds two, and "c5>e5" slides from one to the other. Single letters
    // are left for the chord patterns below, unless there is no chord to apply them to.
    if (!chord || (text.size() > 1 && std::isalpha(static_cast<unsigned char>(text[0])))) {
        for (const std::string& tone : split(text, '+')) {
            const std::vector<std::string> ends = split(tone, '>');
            add(readPitch(ends.front(), voice.place), readPitch(ends.back(), voice.place));
        }
        return;
    }
    if (text == "r" || text == "f") {
        // The 7 semitones above the root are a fifth, whatever the kind of chord.
        const int pitch = above(lowest, text == "r" ? chord->bass : chord->root + 7);
        return add(pitch, pitch);
    }
    // The tones of the chord in ascending order, from the instrument's lowest note on.
    std::vector<int> tones;
    // For a C major chord and a lowest note of 55 this gives 55, 60, 64, then the same an octave
    // and two octaves higher. There "x" plays 55, 60, 64, 67, "u" the reverse, and "2" plays 60.
    for (int octave = 0; octave < 3; octave++)
        for (const int step : chord->steps) tones.push_back(above(lowest, chord->root + step) + 12 * octave);
    std::sort(tones.begin(), tones.end());
    tones.erase(std::unique(tones.begin(), tones.end()), tones.end());
    if (text == "x" || text == "u") {
        tones.resize(chord->steps.size() + 1);
        if (text == "u") std::reverse(tones.begin(), tones.end());
        for (const int tone : tones) add(tone, tone);
        return;
    }
    // A negative number becomes a huge one in the cast, so the upper bound catches it.
    const auto number = static_cast<size_t>(readInt(text, voice.place));
    if (number < 1 || number > tones.size()) throw Fault(voice.place, "the chord has no tone " + text);
    add(tones[number - 1], tones[number - 1]);
}

/// Converts a fraction of the bar to seconds from its start.
double Score::timeOf(double partOfBar) const {
    // Each half of a beat is stretched or squeezed so that its middle falls at `swing`. With 4
    // beats of 0.5 seconds and a swing of 0.6, 0.375 of the bar is beat 1.5, which moves to 1.6,
    // or 0.8 seconds. The 1e-9 keeps a beat that rounding left just short of a whole number from
    // counting as the end of the previous one.
    const double position = partOfBar * beats, beat = std::floor(position + 1e-9), part = position - beat;
    const double swung = part < 0.5 ? part * swing * 2 : swing + (part - 0.5) * (1 - swing) * 2;
    return (beat + swung) * beatSeconds;
}

}  // namespace dov
