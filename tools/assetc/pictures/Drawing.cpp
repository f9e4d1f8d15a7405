/*
 * Expands a drawing with formulas, parts, emojis and scattered copies into one self-contained SVG
 * text. `document` settles the size and starts `copy`, which walks through the elements and hands
 * the special ones to `include` or `scatter`; `include` calls `copy` again for the other file.
 * Each file gets a `Scope` linked to that of the file including it, through which values are
 * looked up. Shared gradients and filters are added last, because only the finished shapes show
 * which ones are used.
 */
#include "tools/assetc/pictures/Drawing.h"

#include <algorithm>
#include <cstdio>
#include <random>
#include <set>

#include "tools/assetc/core/Text.h"
#include "tools/assetc/pictures/Formula.h"
#include "tools/assetc/pictures/SvgFile.h"

namespace dov {

namespace {

constexpr const char* emojiFolder = "../node_modules/@lobehub/fluent-emoji-modern/assets/";
/// Attributes that choose, place or modify an included drawing; all others are passed to it as values.
const std::set<std::string> placing = {"name", "is",  "x",     "y",    "size", "scale",  "turn",   "mirror",
                                       "tint", "hue", "light", "pale", "fade", "filter", "inherit"};
/// Attributes of the root that describe the file and not its shapes.
const std::set<std::string> aboutFile = {"xmlns",  "xmlns:xlink", "viewBox", "width",
                                         "height", "version",     "id"};

// A width of 0 means that the file doesn't state a size.
struct Box {
    double x = 0, y = 0, width = 0, height = 0;
};

/// The ids that a text defines, found without parsing it.
std::set<std::string> idsIn(const std::string& text) {
    std::set<std::string> ids;
    // The space before "id" keeps attributes such as "data-id" from matching. Only ids in double
    // quotes are found.
    for (size_t at = 0; (at = text.find(" id=\"", at)) != std::string::npos;) {
        at += 5;
        ids.insert(text.substr(at, text.find('"', at) - at));
    }
    return ids;
}

class Expander {
  public:
    explicit Expander(Reader& reader) : reader(reader) {}

    // `size` goes in and out: an empty one takes the size of the file, and a given one has to
    // match it if the file states one.
    std::string document(const std::string& text, const std::string& path, Size& size, const Values& values) {
        // The outermost file has no prefix, so its ids stay as they are written.
        Scope scope{values, {}, {}, path, nullptr};
        const SvgFile svg(text, path);
        const SvgTag root = svg.tagOf(svg.root());
        const Box box = boxOf(root, scope);
        const Size own{static_cast<int>(box.width), static_cast<int>(box.height)};
        if (size == Size{}) size = own;
        if (own != Size{} && size != own)
            throw Fault({path, root.line}, "is " + own.text() + ", but the list says " + size.text());
        if (size.width <= 0 || size.height <= 0) throw Fault({path, root.line}, "needs width and height");
        // Lets formulas use {w} and {h}. Values of the same name from the caller win, because
        // `try_emplace` doesn't replace them.
        scope.values.try_emplace("w", std::to_string(size.width));
        scope.values.try_emplace("h", std::to_string(size.height));
        const std::string shapes = children(svg, root, scope);
        const std::string width = std::to_string(size.width), height = std::to_string(size.height);
        return "<svg xmlns=\"http://www.w3.org/2000/svg\" xmlns:xlink=\"http://www.w3.org/1999/xlink\" "
               "width=\"" +
               width + "\" height=\"" + height + "\" viewBox=\"" + numberText(box.x) + " " +
               numberText(box.y) + " " + width + " " + height + "\">\n" + sharedDefinitions(shapes) + shapes +
               "</svg>\n";
    }

  private:
    /// The values and ids of one file while it is copied into the picture.
    struct Scope {
        Values values;
        // The ids that the file itself defines. Only these get the prefix; references to other ids
        // stay as they are.
        std::set<std::string> ids;
        std::string prefix;
        std::string path;
        // The scope of the including file, null for the outermost one. It lives on the stack of
        // the calling `include`, so a scope must not be kept beyond that call.
        const Scope* outer;

        bool knows(const std::string& name) const {
            return values.contains(name) || (outer && outer->knows(name));
        }
    };

    std::string lookUp(const std::string& name, const Scope& scope, const Place& place) {
        // Goes from the innermost file outwards, so a part's own value hides one of the same name
        // further out. The palette comes last and is only read once a name isn't found in any
        // scope.
        for (const Scope* known = &scope; known; known = known->outer)
            if (const auto found = known->values.find(name); found != known->values.end())
                return found->second;
        if (palette.empty())
            for (const ListLine& line :
                 readList(reader.read("parts/palette.txt"), reader.shown("parts/palette.txt")))
                if (line.words.size() == 2) palette[line.words[0]] = line.words[1];
        if (const auto found = palette.find(name); found != palette.end()) return found->second;
        throw Fault(place, "there is no value {" + name + "}");
    }

    std::string filled(const std::string& text, const Scope& scope, const Place& place) {
        if (text.find('{') == std::string::npos) return text;
        return fillFormulas(text, [&](const std::string& name) { return lookUp(name, scope, place); }, place);
    }

    // Reads the attributes as they are written, before formulas are filled in, so they have to be
    // plain numbers. A viewBox takes precedence over width and height, and its numbers are
    // separated by spaces.
    Box boxOf(const SvgTag& root, const Scope& scope) {
        const Place place{scope.path, root.line};
        Box box;
        if (const std::string* view = root.attribute("viewBox")) {
            const std::vector<std::string> numbers = split(*view, ' ');
            if (numbers.size() != 4) throw Fault(place, "the viewBox needs four numbers");
            box = {readNumber(numbers[0], place), readNumber(numbers[1], place),
                   readNumber(numbers[2], place), readNumber(numbers[3], place)};
        } else if (root.attribute("width") && root.attribute("height")) {
            box.width = readNumber(*root.attribute("width"), place);
            box.height = readNumber(*root.attribute("height"), place);
        }
        return box;
    }

    /// Opens a group with the root's own style, which its shapes inherit.
    std::string opening(const SvgTag& root, const std::string& more, const Scope& scope) {
        std::string text = "<g" + more;
        // Leaves out what only makes sense on the root of a file, and the "data-" attributes,
        // which `include` reads as default values.
        for (const auto& [name, value] : root.attributes)
            if (!aboutFile.contains(name) && !name.starts_with("data-"))
                text += " " + name + "=\"" + own(filled(value, scope, {scope.path, root.line}), scope) + "\"";
        return text + ">";
    }

    /// Adds the file's prefix to references to its ids. The prefix keeps the ids of included files apart.
    std::string own(std::string value, const Scope& scope) const {
        // In a file with prefix "i3_" that defines "glow", "url(#glow)" becomes "url(#i3_glow)". A
        // colour such as "#ff0000" stays unchanged unless the file has an id of that name, and so
        // does a reference to a shared definition, which `sharedDefinitions` later finds by its
        // plain name. Only the first "#" of a value is looked at.
        if (scope.ids.empty() || value.find('#') == std::string::npos) return value;
        const size_t from = value.find('#') + 1;
        const std::string id = value.substr(from, value.find_first_of(")'\"", from) - from);
        if (scope.ids.contains(id)) value.insert(from, scope.prefix);
        return value;
    }

    std::string children(const SvgFile& svg, const SvgTag& root, const Scope& scope) {
        std::string text = opening(root, "", scope);
        copy(svg, svg.root(), scope, text);
        return text + "</g>\n";
    }

    void copy(const SvgFile& svg, pugi::xml_node parent, const Scope& scope, std::string& text) {
        // Text has no line of its own here: faults in it name the last element before it, or the
        // parent.
        int line = svg.lineOf(parent);
        for (const pugi::xml_node child : parent) {
            if (child.type() != pugi::node_element) {
                text += filled(child.value(), scope, {scope.path, line});
                continue;
            }
            SvgTag tag = svg.tagOf(child);
            line = tag.line;
            const Place place{scope.path, line};
            // Happens before the special elements are handled, so that `include` and `scatter` get
            // finished values, computed in the scope of the file that contains the tag.
            for (auto& [name, value] : tag.attributes) value = filled(value, scope, place);
            if (tag.name == "part" || tag.name == "emoji" || tag.name == "scatter") {
                // Their content would otherwise be dropped without a word.
                if (child.first_child()) throw Fault(place, "<" + tag.name + "> has to end with />");
                if (tag.name == "scatter")
                    scatter(tag, scope, text);
                else
                    include(tag, scope, text);
                continue;
            }
            text += "<" + tag.name;
            // Ids and the references to them have to get the same prefix, or the references would
            // lead nowhere.
            for (const auto& [name, value] : tag.attributes)
                text += " " + name + "=\"" + (name == "id" ? scope.prefix + value : own(value, scope)) + "\"";
            text += ">";
            copy(svg, child, scope, text);
            text += "</" + tag.name + ">";
        }
    }

    void include(const SvgTag& tag, const Scope& outer, std::string& text) {
        const Place place{outer.path, tag.line};
        // Parts that include each other would never end, so nesting deeper than 20 is a fault.
        if (++depth > 20) throw Fault(place, "the parts include each other");
        const std::string* name = tag.attribute(tag.name == "part" ? "name" : "is");
        if (!name) throw Fault(place, "<" + tag.name + "> does not name its drawing");
        const std::string file = tag.name == "part" ? reader.part(*name) : emojiFile(reader, *name);
        const auto& content = reader.find(file);
        if (file.empty() || !content) throw Fault(place, "there is no " + tag.name + " \"" + *name + "\"");

        // The counter goes up with every include, so a part that is used twice gets different ids
        // each time, such as "i1_glow" and "i2_glow".
        Scope scope{{}, idsIn(*content), "i" + std::to_string(++includes) + "_", reader.shown(file), &outer};
        const SvgFile svg(*content, scope.path);
        const SvgTag root = svg.tagOf(svg.root());
        // The "data-" attributes of the root are default values: data-lid="red" defines {lid}.
        // They are filled in the outer scope, so they can use the includer's values but not each
        // other. With "inherit", a default is left out if the includer knows the name, and the
        // lookup then finds the outer value.
        for (const auto& [key, value] : root.attributes)
            if (key.starts_with("data-") && !(tag.attribute("inherit") && outer.knows(key.substr(5))))
                scope.values[key.substr(5)] = filled(value, outer, {scope.path, root.line});
        // Comes after the defaults, because values on the tag replace them.
        for (const auto& [key, value] : tag.attributes)
            if (!placing.contains(key)) scope.values[key] = value;
        // Has to come before `copy`: it uses the include counter for the filter's id, and nested
        // includes would raise it. It also writes the filter in front of the group that refers to
        // it.
        const std::string effect = recolouring(tag, place, text);
        text += opening(root, transform(tag, boxOf(root, scope), place) + effect, scope);
        copy(svg, svg.root(), scope, text);
        text += "</g>";
        depth--;
    }

    // SVG applies the steps from right to left: the middle of the viewBox moves to the origin,
    // then the drawing is scaled, turned and moved to (x, y). So x and y give the centre of a part
    // with a size, and otherwise the place of its own origin.
    std::string transform(const SvgTag& tag, const Box& box, const Place& place) const {
        const auto number = [&](const char* name, double otherwise) {
            const std::string* value = tag.attribute(name);
            return value ? readNumber(*value, place) : otherwise;
        };
        const bool isFramed = box.width > 0;
        double scale = number("scale", 1);
        if (const std::string* size = tag.attribute("size")) {
            if (!isFramed) throw Fault(place, "this part has no viewBox, so it takes scale, not size");
            const std::vector<std::string> room = split(*size, ',');
            // Fits the drawing into the room without distorting it: 100x50 in "40,40" gets
            // min(0.4, 0.8) = 0.4. A single number stands for a square, because front and back are
            // then the same.
            scale = std::min(readNumber(room.front(), place) / box.width,
                             readNumber(room.back(), place) / box.height);
        }
        // A negative horizontal scale flips the drawing. Being centred already, it stays in its
        // place.
        const double across = tag.attribute("mirror") ? -scale : scale;
        std::string text =
            " transform=\"translate(" + numberText(number("x", 0)) + " " + numberText(number("y", 0)) + ")";
        if (tag.attribute("turn")) text += " rotate(" + *tag.attribute("turn") + ")";
        if (across != 1 || scale != 1) text += " scale(" + numberText(across) + " " + numberText(scale) + ")";
        if (isFramed)
            text += " translate(" + numberText(-box.x - box.width / 2) + " " +
                    numberText(-box.y - box.height / 2) + ")";
        return text + "\"";
    }

    /// Changes colours with a filter over the whole drawing, because it has many shades.
    std::string recolouring(const SvgTag& tag, const Place& place, std::string& text) {
        // The steps work one after another on the result of the step before: hue, saturation,
        // tint, then brightness.
        std::string steps;
        const auto step = [&](const std::string& type, const std::string& values) {
            steps += "<feColorMatrix type=\"" + type + "\" values=\"" + values + "\"/>";
        };
        if (const std::string* hue = tag.attribute("hue")) step("hueRotate", *hue);
        if (const std::string* pale = tag.attribute("pale")) step("saturate", *pale);
        if (const std::string* tint = tag.attribute("tint")) {
            if (tint->size() != 7) throw Fault(place, "write the tint with six digits");
            // Takes out all colour first, so that the tint colours the shades of grey and doesn't
            // mix with the old hue.
            step("saturate", "0");
            std::string matrix;
            for (int i = 0; i < 3; i++) {
                const double part = std::stoi(tint->substr(1 + 2 * i, 2), nullptr, 16) / 255.0;
                const std::string factor = numberText(part * 1.35);
                // Each row of the matrix multiplies its own channel, so "#ff0000" gives the
                // factors 1.35, 0 and 0 and leaves only red. The last row, added below, keeps the
                // opacity.
                matrix += (i == 0   ? factor + " 0 0"
                           : i == 1 ? "0 " + factor + " 0"
                                    : "0 0 " + factor) +
                          " 0 0 ";
            }
            step("matrix", matrix + "0 0 0 1 0");
        }
        if (const std::string* light = tag.attribute("light"))
            step("matrix", *light + " 0 0 0 0 0 " + *light + " 0 0 0 0 0 " + *light + " 0 0 0 0 0 1 0");
        std::string effect;
        if (!steps.empty()) {
            const std::string id = "c" + std::to_string(includes);
            // Filters calculate in linear RGB by default, which would give other shades than the
            // plain colour values.
            text += "<filter id=\"" + id + "\" color-interpolation-filters=\"sRGB\">" + steps + "</filter>";
            effect = " filter=\"url(#" + id + ")\"";
        } else if (const std::string* filter = tag.attribute("filter")) {
            effect = " filter=\"url(#" + *filter + ")\"";
        }
        if (const std::string* fade = tag.attribute("fade")) effect += " opacity=\"" + *fade + "\"";
        return effect;
    }

    /// Scatters copies of a part or an emoji along a line, in the same way in every build.
    void scatter(const SvgTag& tag, const Scope& scope, std::string& text) {
        const Place place{scope.path, tag.line};
        // "10,20" gives 10 and 20; a single "5" gives 5 twice.
        const auto pair = [&](const std::string& name, const std::string& otherwise) {
            const std::string* value = tag.attribute(name);
            const std::vector<std::string> parts = split(value ? *value : otherwise, ',');
            return std::pair{readNumber(parts.front(), place), readNumber(parts.back(), place)};
        };
        const auto from = pair("from", "0,0"), to = pair("to", "0,0"), spread = pair("spread", "0,0");
        const bool isSized = tag.attribute("size");
        const auto sizes = pair(isSized ? "size" : "scale", "1,1");
        const int count = tag.attribute("count") ? readInt(*tag.attribute("count"), place) : 1;
        // The standard fixes the sequence of this generator for a given seed. `between` does its
        // own arithmetic because the results of the standard distributions differ between
        // libraries.
        std::minstd_rand random(tag.attribute("seed") ? readInt(*tag.attribute("seed"), place) : 7);
        const auto between = [&](double low, double high) {
            return low + (high - low) * static_cast<double>(random() % 10000) / 9999;
        };

        struct Spot {
            double y, x, size;
            bool isMirrored;
        };
        std::vector<Spot> spots;
        for (int i = 0; i < count; i++) {
            // The copies are spread evenly from end to end: five of them lie at 0, 0.25, 0.5, 0.75
            // and 1. A single one lies in the middle, which also avoids a division by zero.
            const double way = count > 1 ? static_cast<double>(i) / (count - 1) : 0.5;
            Spot spot{};
            // Each copy takes four random numbers in a fixed order: x, y, size and mirroring.
            // Another order or an additional number would change the drawings that exist.
            spot.x = from.first + (to.first - from.first) * way + between(-spread.first, spread.first);
            spot.y = from.second + (to.second - from.second) * way + between(-spread.second, spread.second);
            spot.size = between(sizes.first, sizes.second);
            spot.isMirrored = random() % 2;
            spots.push_back(spot);
        }
        // Copies further down are drawn later and so cover those behind them.
        std::sort(spots.begin(), spots.end(), [](const Spot& a, const Spot& b) { return a.y < b.y; });
        static const std::set<std::string> ours = {"from", "to", "spread", "count", "seed", "size", "scale"};
        for (const Spot& spot : spots) {
            SvgTag piece;
            piece.name = tag.attribute("is") ? "emoji" : "part";
            piece.line = tag.line;
            // Attributes that `scatter` doesn't use itself go to every copy, such as values for
            // the part, a tint or a turn.
            for (const auto& attribute : tag.attributes)
                if (!ours.contains(attribute.first)) piece.attributes.push_back(attribute);
            piece.attributes.emplace_back("x", numberText(spot.x));
            piece.attributes.emplace_back("y", numberText(spot.y));
            piece.attributes.emplace_back(isSized ? "size" : "scale", numberText(spot.size));
            if (spot.isMirrored) piece.attributes.emplace_back("mirror", "yes");
            include(piece, scope, text);
        }
    }

    /// Copies gradients and filters from the file with shared ones, if the drawing uses them but does not
    /// define them.
    std::string sharedDefinitions(const std::string& shapes) {
        // Starts with all ids in the shapes, so definitions that the drawing brings along are not
        // looked up.
        std::set<std::string> known = idsIn(shapes);
        std::string definitions;
        // The texts still to be searched. A shared definition can refer to others, so each one
        // that is copied is put on this list, too.
        std::vector<std::string> texts = {shapes};
        while (!texts.empty()) {
            // Moved out of the list, because `push_back` below could move the list's elements
            // while the text is still being searched.
            const std::string text = std::move(texts.back());
            texts.pop_back();
            for (size_t at = 0; (at = text.find("url(#", at)) != std::string::npos;) {
                at += 5;
                const std::string id = text.substr(at, text.find(')', at) - at);
                // Copies each definition only once and also ends the search if definitions refer
                // to each other.
                if (!known.insert(id).second) continue;
                texts.push_back(sharedDefinition(id));
                definitions += texts.back();
            }
        }
        return definitions.empty() ? "" : "<defs>" + definitions + "</defs>\n";
    }

    std::string sharedDefinition(const std::string& id) {
        const std::string file = "parts/shared.svg";
        const std::string& text = reader.read(file);
        const std::string start = " id=\"" + id + "\"";
        const size_t at = text.find(start);
        if (at == std::string::npos) throw Fault({reader.shown(file)}, "does not define \"" + id + "\"");
        // Cuts the element out of the text without parsing it, from the "<" before its id to the
        // first closing tag of the same name. So a definition needs an explicit end tag and can't
        // contain an element of its own kind.
        const size_t from = text.rfind('<', at);
        const std::string name = text.substr(from + 1, text.find_first_of(" \n", from) - from - 1);
        const std::string closing = "</" + name + ">";
        const size_t to = text.find(closing, at);
        if (to == std::string::npos) throw Fault({reader.shown(file)}, "\"" + id + "\" has no end");
        // The scope has neither values nor an outer one, so formulas in shared definitions can
        // only use the palette.
        const Scope scope{{}, {}, {}, reader.shown(file), nullptr};
        return filled(text.substr(from, to + closing.size() - from), scope, {reader.shown(file)}) + "\n";
    }

    Reader& reader;
    Values palette;
    // Never goes down while a drawing is expanded, unlike `depth`, because the prefixes and filter
    // ids made from it have to stay unique.
    int includes = 0;
    int depth = 0;
};

}  // namespace

Size readSize(const std::string& text, const Place& place) {
    const std::vector<std::string> parts = split(text, 'x');
    if (parts.size() != 2) throw Fault(place, "a size looks like 120x80, not \"" + text + "\"");
    // "120x80" gives 120 and 80. Sizes that aren't positive pass here; `document` rejects them.
    return {readInt(parts[0], place), readInt(parts[1], place)};
}

std::string expandDrawing(Reader& reader, const std::string& text, const std::string& shownPath, Size& size,
                          const Values& values) {
    // Each drawing gets a new expander, so its numbering starts over and its ids don't depend on
    // other drawings.
    return Expander(reader).document(text, shownPath, size, values);
}

std::string emojiFile(Reader& reader, const std::string& emoji) {
    // Some of the file names contain the emoji variation selector and others leave it out, so both forms are
    // tried.
    constexpr char32_t coloured = 0xFE0F;
    std::string full, plain;
    for (const char32_t code : codePoints(emoji)) {
        char text[12];
        // Writes at least four hex digits per code point: U+2764 followed by U+FE0F gives
        // "-2764-fe0f" as `full` and "-2764" as `plain`.
        std::snprintf(text, sizeof text, "-%04x", static_cast<unsigned>(code));
        full += text;
        if (code != coloured) plain += text;
    }
    // Nothing is left to look for, and `substr(1)` below would throw for an empty name.
    if (plain.empty()) return {};
    // The form as written is tried first, then without any selector, then with one at the end. An
    // empty result tells the caller that there is no such file.
    for (const std::string& name : {full, plain, plain + "-fe0f"}) {
        std::string path = emojiFolder + name.substr(1) + ".svg";
        if (reader.find(path)) return path;
    }
    return {};
}

}  // namespace dov
