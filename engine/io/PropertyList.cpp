/*
 * Reads and writes XML property lists and gives lenient access to the resulting values. `read`
 * chooses by the element's tag and calls itself through `readArray` and `readDict` for nested
 * values; a fault at any depth makes the whole document an empty value. `Writer` is the
 * counterpart, a visitor that appends each value to one shared string. The accessors of `Property`
 * return a fallback or a shared empty object instead of failing, so lookups can be chained without
 * checks.
 */
#include "engine/io/PropertyList.h"

#include <algorithm>
#include <charconv>
#include <optional>
#include <pugixml.hpp>
#include <string_view>

#include "engine/base/Numbers.h"

namespace dov {
namespace {

constexpr int deepest = 100;  // levels of nesting; real files have fewer, and more could overflow the stack

constexpr std::string_view blanks = " \t\r\n";

// Declared here because the readers of arrays and dicts call it, and it calls them. No value means
// that this element or one inside it is invalid.
std::optional<Property> read(pugi::xml_node element, int depth);

// Skips everything between elements, above all the blanks that `parse` keeps as text nodes. After
// the last element it returns a null node, which ends the loops below.
pugi::xml_node nextElement(pugi::xml_node node) {
    do {
        node = node.next_sibling();
    } while (node && node.type() != pugi::node_element);
    return node;
}

pugi::xml_node firstElement(pugi::xml_node parent) {
    const pugi::xml_node first = parent.first_child();
    return first.type() == pugi::node_element ? first : nextElement(first);
}

/// The element's text, or nothing if it has other elements in it.
std::optional<std::string> content(pugi::xml_node element) {
    // Plain text and CDATA sections are separate nodes, so their values are joined.
    std::string text;
    for (const pugi::xml_node part : element) {
        if (part.type() == pugi::node_element) return std::nullopt;
        text += part.value();
    }
    return text;
}

/// Returns an int for an integer that fits, otherwise a double; nothing if the text is no number.
std::optional<Property> toNumber(std::string_view text, bool isInteger) {
    // For text of blanks only, the search finds nothing and the limit cuts away the whole text,
    // which ends up as no number.
    text.remove_prefix(std::min(text.find_first_not_of(blanks), text.size()));
    text = text.substr(0, text.find_last_not_of(blanks) + 1);
    // `std::from_chars` doesn't accept a plus sign.
    if (text.starts_with('+')) text.remove_prefix(1);
    if (isInteger) {
        int whole = 0;
        const auto [end, fault] = std::from_chars(text.data(), text.data() + text.size(), whole);
        // The whole text must be used up. 3000000000 doesn't fit an int and goes on to become a
        // double.
        if (fault == std::errc() && end == text.data() + text.size()) return Property{whole};
    }
    if (text.empty()) return std::nullopt;
    const double real = takeNumber(text);
    // Anything that is left over after the number makes the text invalid.
    return text.empty() ? std::optional(Property{real}) : std::nullopt;
}

std::optional<Property> readArray(pugi::xml_node array, int depth) {
    Property::List list;
    for (pugi::xml_node element = firstElement(array); element; element = nextElement(element)) {
        auto item = read(element, depth + 1);
        if (!item) return std::nullopt;
        list.push_back(std::move(*item));
    }
    return Property{std::move(list)};
}

std::optional<Property> readDict(pugi::xml_node dict, int depth) {
    Property::Map map;
    // Each round takes two elements, the key and its value: the body moves on to the value, the
    // loop header to the next key.
    for (pugi::xml_node key = firstElement(dict); key; key = nextElement(key)) {
        const auto name = content(key);
        if (key.name() != std::string_view("key") || !name) return std::nullopt;
        key = nextElement(key);
        // After a key without a value, `key` is a null node here. Its empty name matches no tag,
        // so `read` returns nothing and the dict is refused.
        auto item = read(key, depth + 1);
        if (!item) return std::nullopt;
        // If a key occurs twice, the later value wins.
        map.insert_or_assign(*name, std::move(*item));
    }
    return Property{std::move(map)};
}

std::optional<Property> read(pugi::xml_node element, int depth) {
    // The outermost value has depth 0, so an element at depth 101 is refused.
    if (depth > deepest) return std::nullopt;
    const std::string_view tag = element.name();
    if (tag == "array") return readArray(element, depth);
    if (tag == "dict") return readDict(element, depth);
    if (tag == "true" || tag == "false") return Property{tag == "true"};
    const auto text = content(element);
    if (!text) return std::nullopt;
    // Data and dates stay text as they are written; Base64 is not decoded.
    if (tag == "string" || tag == "data" || tag == "date") return Property{*text};
    if (tag == "integer" || tag == "real") return toNumber(*text, tag == "integer");
    return std::nullopt;
}

void writeText(std::string& out, const std::string& text) {
    for (const char c : text) {
        if (c == '&') {
            out += "&amp;";
        } else if (c == '<') {
            out += "&lt;";
        } else if (c == '>') {
            // A carriage return must be a numeric reference, because a parser turns a plain one
            // into a line feed. The cast keeps the bytes of UTF-8 characters out of this branch,
            // as they are negative where char is signed.
            out += "&gt;";
        } else if (static_cast<unsigned char>(c) < ' ' && c != '\n' && c != '\t') {
            out += "&#" + std::to_string(c) + ";";
        } else {
            out += c;
        }
    }
}

// Copies for inner levels share `out` and differ only in the indent, which grows by four blanks
// per level.
struct Writer {
    std::string& out;
    std::string indent;

    void line(std::string_view text) const { out.append(indent).append(text).append("\n"); }
    void text(std::string_view tag, const std::string& content) const {
        out.append(indent).append("<").append(tag).append(">");
        writeText(out, content);
        out.append("</").append(tag).append(">\n");
    }

    // Property lists have no null, so an empty value is read back as an empty text.
    void operator()(std::monostate) const { line("<string></string>"); }
    void operator()(bool flag) const { line(flag ? "<true/>" : "<false/>"); }
    void operator()(int number) const { text("integer", std::to_string(number)); }
    void operator()(double number) const {
        char buffer[32];  // for the shortest text that is read back as the same number
        const auto end = std::to_chars(buffer, buffer + sizeof buffer, number).ptr;
        // The double 5 is written as just 5; the tag makes it a double again when it is read.
        text("real", std::string(buffer, end));
    }
    void operator()(const std::string& content) const { text("string", content); }
    void operator()(const Property::List& list) const {
        line("<array>");
        for (const Property& item : list) std::visit(Writer{out, indent + "    "}, item.value);
        line("</array>");
    }
    void operator()(const Property::Map& map) const {
        line("<dict>");
        const Writer inner{out, indent + "    "};
        for (const auto& [key, item] : map) {
            inner.text("key", key);
            std::visit(inner, item.value);
        }
        line("</dict>");
    }
};

}  // namespace

// Texts are not converted: "12" returns the fallback.
double Property::number(double fallback) const {
    if (const auto* whole = std::get_if<int>(&value)) return *whole;
    if (const auto* real = std::get_if<double>(&value)) return *real;
    if (const auto* flag = std::get_if<bool>(&value)) return *flag ? 1 : 0;
    return fallback;
}

std::string Property::text(const std::string& fallback) const {
    const auto* text = std::get_if<std::string>(&value);
    return text ? *text : fallback;
}

// The fallback takes the way through `number` as 1 or 0, so a text or a missing value gives it
// back unchanged.
bool Property::flag(bool fallback) const { return number(fallback ? 1 : 0) != 0; }

const Property& Property::operator[](const std::string& key) const {
    // Lives until the program ends, so the returned reference is valid even without a match. A
    // reference to a found value lasts only as long as this map keeps it.
    static const Property nothing;
    const Map& all = map();
    const auto found = all.find(key);
    return found == all.end() ? nothing : found->second;
}

const Property::List& Property::list() const {
    static const List nothing;
    const auto* list = std::get_if<List>(&value);
    return list ? *list : nothing;
}

const Property::Map& Property::map() const {
    static const Map nothing;
    const auto* map = std::get_if<Map>(&value);
    return map ? *map : nothing;
}

namespace propertyList {

Property parse(const std::string& xml) {
    pugi::xml_document document;
    constexpr unsigned options =
        pugi::parse_default | pugi::parse_ws_pcdata;  // keeps texts that consist of blanks
    // The encoding is given so that pugixml doesn't guess it from the first bytes.
    if (!document.load_buffer(xml.data(), xml.size(), options, pugi::encoding_utf8)) return {};
    const pugi::xml_node root = document.document_element();
    const bool isWrapped = root.name() == std::string_view("plist");
    // The outer plist element is optional: without it, the root itself is the value. An empty
    // plist element gives a null node and thus an empty value.
    return read(isWrapped ? firstElement(root) : root, 0).value_or(Property());
}

std::string write(const Property& value) {
    std::string out = "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<plist version=\"1.0\">\n";
    // The indent starts empty, so the outermost value stands at the margin like the plist element.
    std::visit(Writer{out, ""}, value.value);
    return out + "</plist>\n";
}

}  // namespace propertyList

}  // namespace dov
