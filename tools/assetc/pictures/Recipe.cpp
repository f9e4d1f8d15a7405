/*
 * Turns the words of a list line into SVG text by walking them from left to right: one word names
 * what to draw, and the words with "=" behind it place and style it. A word with "@" pulls in a
 * line from an art table, which is loaded on first use, and draws it through the same methods, so
 * drawings can nest. Missing art does not stop the walk but sets a flag that empties the finished
 * result. The flag is not reset, so after one missing id a Recipe returns empty text for later
 * lines too.
 */
#include "tools/assetc/pictures/Recipe.h"

#include <algorithm>

#include "tools/assetc/pictures/Formula.h"

namespace dov {

const ListLine* Art::find(const std::string& table, const std::string& id, const Place& place) {
    // A table stays loaded after its first request. Map nodes do not move, so the returned
    // pointers stay valid as long as the Art lives.
    const auto [known, isNew] = tables.try_emplace(table);
    if (isNew) {
        const std::string file = "art/" + table + ".txt";
        const auto& text = sources.find(file);
        if (!text) throw Fault(place, "there is no " + sources.shown(file));
        for (const ListLine& line : readList(*text, sources.shown(file)))
            if (!known->second.try_emplace(line.words[0], line).second)
                throw Fault(line.place, "id " + line.words[0] + " is drawn twice");
    }
    const auto line = known->second.find(id);
    // A line that holds just an id counts as not drawn yet, the same as a missing id.
    return line == known->second.end() || line->second.words.size() < 2 ? nullptr : &line->second;
}

std::string Recipe::drawing(const ListLine& line, size_t firstWord) {
    std::string filter;
    // The filter has to come first; behind a layer's word it would become an attribute of that
    // layer.
    if (line.words[firstWord].starts_with("filter=")) filter = line.words[firstWord++].substr(7);
    const std::string drawn = shapes(line, firstWord);
    if (drawn.empty()) return {};
    const std::string group = filter.empty() ? "<g>" : "<g filter=\"url(#" + filter + ")\">";
    return "<svg>" + group + drawn + "</g></svg>";
}

std::string Recipe::shapes(const ListLine& line, size_t firstWord) {
    const std::string drawn = layers(line, firstWord);
    return isComplete ? drawn : "";
}

std::string Recipe::layers(const ListLine& line, size_t word) {
    std::string shapes;
    while (word < line.words.size()) shapes += layer(line, word);
    return shapes;
}

std::string Recipe::layer(const ListLine& line, size_t& word) {
    const std::string what = line.words[word++];
    std::string attributes;
    double x = 50, y = 50, side = 100;
    // Stops at the first word without "=", which begins the next layer. `word` is a reference, so
    // `layers` goes on from there.
    for (; word < line.words.size() && line.words[word].find('=') != std::string::npos; word++) {
        const std::string& option = line.words[word];
        const std::string name = option.substr(0, option.find('=')), value = option.substr(name.size() + 1);
        if (name == "at") {
            const std::vector<std::string> parts = split(value, ',');
            x = readNumber(parts.front(), line.place);
            y = readNumber(parts.back(), line.place);
        } else if (name == "size") {
            side = readNumber(value, line.place);
        } else {
            attributes += " " + name + "=\"" + escaped(value) + "\"";
        }
    }
    // Positions are in per cent of the largest square that fits into the middle of the picture.
    const double unit = std::min(size.width, size.height) / 100.0;
    // In a picture of 200 by 100 the unit is 1 and the centre 100,50, so "at=0,50" gives left 50
    // and top 50.
    const double centreX = size.width / 2.0, centreY = size.height / 2.0;
    const std::string left = numberText(centreX + (x - 50) * unit),
                      top = numberText(centreY + (y - 50) * unit);
    if (what.starts_with("@")) {
        const bool isMirrored = attributes == " mirror=\"yes\"";
        if (!isMirrored && !attributes.empty())
            throw Fault(line.place, what + " takes only at, size and mirror");
        // "@homes" is the line of the picture's own id in art/homes.txt, "@homes:{id+1}" that of the next id.
        const size_t colon = std::min(what.find(':'), what.size());
        const std::string other = colon < what.size() ? what.substr(colon + 1) : id;
        const auto ownId = [&](const std::string&) { return id; };
        const ListLine* drawn =
            art.find(what.substr(1, colon - 1), fillFormulas(other, ownId, line.place), line.place);
        if (!drawn) {
            isComplete = false;
            return {};
        }
        // Transforms apply from right to left: the picture's centre goes to the origin, is scaled
        // or mirrored there, and then goes to its place. Word 0 of the art line is its id, so its
        // layers begin at word 1.
        return "<g transform=\"translate(" + left + " " + top + ") scale(" +
               numberText((isMirrored ? -side : side) / 100) + " " + numberText(side / 100) + ") translate(" +
               numberText(-centreX) + " " + numberText(-centreY) + ")\">" + layers(*drawn, 1) + "</g>";
    }
    const bool isPart = what.starts_with(":");
    std::string tag = isPart ? "<part name=\"" + what.substr(1) + "\"" : "<emoji is=\"" + what + "\"";
    // Unlike the position, the size is a share of the whole picture: "size=60" in 200 by 100 gives
    // "120,60".
    if (!isPart || hasFrame(what.substr(1)))
        tag += " x=\"" + left + "\" y=\"" + top + "\" size=\"" + numberText(size.width * side / 100) + "," +
               numberText(size.height * side / 100) + "\"";
    return tag + attributes + "/>";
}

/// Whether the part has its own viewBox. Other parts ignore `at` and `size`.
bool Recipe::hasFrame(const std::string& part) const {
    const auto& text = sources.find(sources.part(part));
    return text && text->find("viewBox") != std::string::npos;
}

}  // namespace dov
