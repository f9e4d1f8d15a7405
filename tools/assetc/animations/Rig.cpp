/*
 * Parses the text of a rig into pieces, their looks, and sections with tracks that move the
 * pieces. Lines are read in order and depend on those above: a look belongs to the piece read
 * last, a track to the last section, and a parent must already exist. A rig can start as a copy of
 * another one and then replace pieces and sections by name. Pieces are referred to by their index,
 * so a replacement keeps the old position. Mistakes throw a Fault with the place of the line.
 */
#include "tools/assetc/animations/Rig.h"

#include <algorithm>

namespace dov {

namespace {

/// The numeric channels of a piece, and their default values.
const std::map<std::string, double> channels = {{"x", 0},    {"y", 0},    {"turn", 0}, {"wide", 1},
                                                {"high", 1}, {"size", 1}, {"fade", 1}};

bool isOption(const std::string& word) { return word.find('=') != std::string::npos; }

// Splits at the first "=", so a value may contain others: "a=b=c" gives "a" and "b=c".
std::pair<std::string, std::string> readOption(const std::string& word) {
    const size_t equals = word.find('=');
    return {word.substr(0, equals), word.substr(equals + 1)};
}

/// Reads the layers of a drawing. Positions are in points from the joint.
ListLine layersFrom(const ListLine& line, size_t word) {
    ListLine layers{line.place, {}};
    while (word < line.words.size()) {
        layers.words.push_back(line.words[word]);
        if (line.words[word++].starts_with(":")) layers.words.emplace_back("inherit=yes");
        // Each layer gets a position at the joint, ahead of its own options: "leg at=3,4" becomes
        // "leg at=0,0 at=3,4".
        layers.words.emplace_back("at=0,0");
        for (; word < line.words.size() && isOption(line.words[word]); word++)
            layers.words.push_back(line.words[word]);
    }
    return layers;
}

}  // namespace

Rig::Rig(const std::string& file, const std::string& shownPath, const Models& models) {
    for (const ListLine& line : readList(file, shownPath)) {
        const std::string& kind = line.words[0];
        // Copies the whole other rig over this one, including its clothes and text, so this line
        // has to come before those that add something.
        if (kind == "like" && line.words.size() == 2 && pieces.empty())
            *this = *models(line.words[1], line.place);
        else if (kind == "wears")
            for (size_t i = 1; i < line.words.size(); i++) clothes.insert(readOption(line.words[i]));
        else if (kind == "piece")
            readPiece(line);
        else if (kind == "look")
            readLook(line);
        else if (kind == "section")
            readSection(line);
        else
            readTrack(line);
    }
    // Appended and not assigned, so that the text of an extended rig stays in front of this one's.
    text += file;
}

// The pointer leads into the vector, so it is valid only while the sections do not change. Returns
// null for an unknown name.
const Rig::Section* Rig::section(const std::string& name) const {
    const auto found = std::find_if(sections.begin(), sections.end(),
                                    [&](const Section& section) { return section.name == name; });
    return found == sections.end() ? nullptr : &*found;
}

// Finds only pieces that have been read so far, including those of the extended rig.
int Rig::indexOf(const std::string& piece, const Place& place) const {
    for (size_t i = 0; i < pieces.size(); i++)
        if (pieces[i].name == piece) return static_cast<int>(i);
    throw Fault(place, "there is no piece " + piece + " above");
}

/// Reads "piece NAME PARENT X,Y turn=10 LAYERS…". The piece replaces one of the same name from the extended
/// rig.
void Rig::readPiece(const ListLine& line) {
    if (line.words.size() < 4) throw Fault(line.place, "a piece needs a name, a parent and a joint");
    // Begins with the defaults of all channels, so that each has a rest value even if the line
    // does not name it. Puppet::frame relies on that.
    Piece piece{line.words[1], -1, channels, "plain", {}};
    // A piece on "stage" keeps the parent -1 and hangs on the root.
    if (line.words[2] != "stage") piece.parent = indexOf(line.words[2], line.place);
    const std::vector<std::string> joint = split(line.words[3], ',');
    piece.rest["x"] = readNumber(joint.front(), line.place);
    piece.rest["y"] = readNumber(joint.back(), line.place);
    size_t word = 4;
    // Options before the first layer belong to the piece, and those after it to their layer.
    for (; word < line.words.size() && isOption(line.words[word]); word++) {
        const auto [name, value] = readOption(line.words[word]);
        if (name == "look")
            piece.firstLook = value;
        else if (channels.contains(name))
            piece.rest[name] = readNumber(value, line.place);
        else
            throw Fault(line.place, "a piece has no channel " + name);
    }
    // A piece without layers has no look yet. It can serve as a mere joint or get its looks from
    // the lines below.
    if (word < line.words.size()) piece.looks.push_back({"plain", layersFrom(line, word), {}});
    const auto replaced = std::find_if(pieces.begin(), pieces.end(),
                                       [&](const Piece& other) { return other.name == piece.name; });
    // The index that the piece will have: its old one if it replaces another, otherwise the end of
    // the list. Look lines that follow use it.
    latest = static_cast<size_t>(replaced - pieces.begin());
    // Matters for replacements: a piece that stays at index 1 cannot hang on a piece at index 3 or
    // on itself, because poses are computed in the order of the list.
    if (piece.parent >= static_cast<int>(latest))
        throw Fault(line.place, "there is no piece " + line.words[2] + " above");
    // The replaced piece loses its looks and rest values, but tracks from the extended rig still
    // move the new one, since they refer to the index.
    if (replaced == pieces.end())
        pieces.push_back(std::move(piece));
    else
        *replaced = std::move(piece);
}

/// Reads "look NAME VALUES… LAYERS…". Without layers, the look has those of the piece's first look.
void Rig::readLook(const ListLine& line) {
    if (line.words.size() < 3 || pieces.empty())
        throw Fault(line.place, "a look has to follow its piece and to change something");
    // These are the looks of the piece line read last, even if that line replaced a piece in the
    // middle of the list.
    std::vector<Look>& looks = pieces[latest].looks;
    Look look{line.words[1], {}, {}};
    size_t word = 2;
    for (; word < line.words.size() && isOption(line.words[word]); word++)
        look.values.insert(readOption(line.words[word]));
    // With values alone, the look reuses the layers of the first one, so a line such as "look
    // blink eyes=shut" is enough to vary a drawing.
    if (word < line.words.size())
        look.layers = layersFrom(line, word);
    else if (!looks.empty())
        look.layers = looks.front().layers;
    else
        throw Fault(line.place, "the look has no drawing");
    looks.push_back(std::move(look));
}

/// Reads "section NAME SECONDS".
void Rig::readSection(const ListLine& line) {
    if (line.words.size() != 3) throw Fault(line.place, "a section has a name and a length in seconds");
    // The section replaces one of the same name from the extended rig.
    std::erase_if(sections, [&](const Section& section) { return section.name == line.words[1]; });
    // The old section goes together with its tracks, and the new one starts empty at the end,
    // where readTrack expects the current section.
    sections.push_back({line.words[1], readNumber(line.words[2], line.place), {}});
}

/// Reads "PIECE CHANNEL KEYS…", the movement of one channel.
void Rig::readTrack(const ListLine& line) {
    if (sections.empty() || line.words.size() < 3)
        throw Fault(line.place, "a track has to be in a section and to have keys");
    // The piece must be defined above, and for a look track so must the looks that it names.
    const int piece = indexOf(line.words[0], line.place);
    const std::string& channel = line.words[1];
    const bool isLook = channel == "look";
    if (!isLook && !channels.contains(channel)) throw Fault(line.place, "a piece has no channel " + channel);
    // The keys start at the third word. The section's length is passed along, and the last
    // argument tells numbers from the names of looks.
    const Track track(line, 2, sections.back().seconds, !isLook);
    if (isLook)
        for (const std::string& word : track.words()) {
            const std::vector<Look>& looks = pieces[static_cast<size_t>(piece)].looks;
            // The word "none" hides the piece and needs no look of that name.
            if (word != "none" &&
                std::none_of(looks.begin(), looks.end(), [&](const Look& look) { return look.name == word; }))
                throw Fault(line.place, line.words[0] + " has no look " + word);
        }
    // emplace() does not overwrite an entry, so a second track for the same piece and channel in a
    // section is noticed here.
    if (!sections.back().tracks.emplace(std::pair{piece, channel}, track).second)
        throw Fault(line.place, "this track is defined twice");
}

}  // namespace dov
