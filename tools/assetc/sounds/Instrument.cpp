/*
 * Reads instrument definitions and note names into numbers for the synthesizer. Each line starts
 * from the default values, and its options are applied from left to right, so a later option
 * overrides an earlier one. A line can build on an instrument defined above it.
 */
#include "tools/assetc/sounds/Instrument.h"

#include <cmath>

namespace dov {

double readPitch(const std::string& text, const Place& place) {
    // The index of a letter is its distance from c in semitones, with dots for the black keys: d
    // is 2, f is 5, b is 11.
    static const std::string letters = "c.d.ef.g.a.b";
    const size_t letter = text.empty() || text[0] == '.' ? std::string::npos : letters.find(text[0]);
    if (letter == std::string::npos || text.size() < 2) throw Fault(place, text + " is not a note");
    size_t at = 1;
    // Octave 0 begins at 12, so "a4" is 9 + 12 + 48 = 69 and "f#4" is 5 + 12 + 1 + 48 = 66.
    double pitch = static_cast<double>(letter) + 12;
    // Behind the letter a "b" means flat, so "bb3" is 11 + 12 - 1 + 36 = 58.
    if (text[at] == '#' || text[at] == 'b') pitch += text[at++] == '#' ? 1 : -1;
    return pitch + 12 * readInt(text.substr(at), place);
}

std::map<std::string, Instrument> Instrument::readAll(const std::vector<ListLine>& lines) {
    std::map<std::string, Instrument> all;
    for (const ListLine& line : lines) {
        Instrument instrument;
        for (size_t i = 1; i < line.words.size(); i++) {
            const size_t equals = line.words[i].find('=');
            if (equals == std::string::npos) throw Fault(line.place, line.words[i] + " has no value");
            const std::string name = line.words[i].substr(0, equals),
                              value = line.words[i].substr(equals + 1);
            if (name != "like") {
                instrument.set(name, value, line.place);
                continue;
            }
            const auto model = all.find(value);
            if (model == all.end()) throw Fault(line.place, "there is no instrument " + value + " above");
            // This replaces the whole instrument, so options written before "like" are lost.
            instrument = model->second;
        }
        // If a name is defined twice, the later line wins; instruments that were copied from the
        // earlier one keep its values.
        all[line.words[0]] = instrument;
    }
    return all;
}

void Instrument::set(const std::string& name, const std::string& value, const Place& place) {
    // The pointers lead into this very instrument, so the table cannot be shared between
    // instruments by making it static.
    const std::map<std::string, double*> numbers = {
        {"attack", &attack}, {"fade", &fade},         {"release", &release},
        {"bend", &bend},     {"bendtime", &bendTime}, {"vibrato", &vibrato},
        {"depth", &depth},   {"strum", &strum},       {"pan", &pan}};
    const auto numbersOf = [&](const std::string& text, char separator) {
        std::vector<double> parts;
        for (const std::string& part : split(text, separator)) parts.push_back(readNumber(part, place));
        return parts;
    };
    if (const auto number = numbers.find(name); number != numbers.end()) {
        *number->second = readNumber(value, place);
    } else if (name == "from") {
        lowest = readPitch(value, place);
    } else if (name == "throat") {
        throat = numbersOf(value, ',');
    } else if (name == "noise") {
        const std::vector<double> parts = numbersOf(value, ':');
        if (parts.size() != 4) throw Fault(place, "noise needs a level, a frequency, a sharpness and a fade");
        noise = {parts[0], parts[1], parts[2], parts[3]};
    } else if (name == "tones") {
        // Drops the tones copied by "like" or set by an earlier option, so that the new ones are
        // not added to them.
        tones.clear();
        for (const std::string& part : split(value, ',')) {
            const std::vector<double> tone = numbersOf(part, ':');
            if (tone.size() != 2) throw Fault(place, "a tone has a ratio and a level");
            tones.push_back({tone[0], tone[1]});
        }
    } else if (name == "string") {
        // A string that is plucked near its end. The value is its number of tones.
        tones.clear();
        // The square term stretches the higher tones a little, as the stiffness of a real string
        // does: tone 10 has the ratio 10.02 instead of 10.
        for (int i = 1; i <= readInt(value, place); i++)
            tones.push_back({i + 0.0002 * i * i, std::abs(std::sin(0.55 * i)) / std::pow(i, 1.5)});
    } else if (name == "reed") {
        tones.clear();
        // Tone 4 has four times the note's frequency and a quarter of the level of the first.
        for (int i = 1; i <= readInt(value, place); i++) tones.push_back({static_cast<double>(i), 1.0 / i});
    } else {
        throw Fault(place, "an instrument has no option " + name);
    }
}

}  // namespace dov
