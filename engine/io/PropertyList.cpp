#include "engine/io/PropertyList.h"

#include <algorithm>
#include <charconv>
#include <optional>
#include <string_view>

#include "engine/base/Utf8.h"

namespace dov {
namespace {

constexpr int deepest = 100;  // lists in lists; more is no real file and would only exhaust the stack

/// Reads the few kinds of elements that property lists have. Every function returns nothing on a fault, and
/// the fault ends the reading.
class Reader {
  public:
    explicit Reader(std::string_view text) : rest(text) {}

    std::optional<Property> document() {
        auto tag = nextTag();
        if (tag && *tag == "plist") tag = nextTag();
        return tag ? element(*tag, 0) : std::nullopt;
    }

  private:
    static constexpr std::string_view blanks = " \t\r\n";

    bool skipPast(std::string_view mark) {
        const size_t at = rest.find(mark);
        if (at == std::string_view::npos) return false;
        rest.remove_prefix(at + mark.size());
        return true;
    }

    /// The next tag without its brackets and attributes: "key", "/key" or "true/". Comments and declarations
    /// are skipped; text in between is a fault.
    std::optional<std::string_view> nextTag() {
        while (true) {
            rest.remove_prefix(std::min(rest.find_first_not_of(blanks), rest.size()));
            if (rest.starts_with("\xEF\xBB\xBF")) {
                rest.remove_prefix(3);
            } else if (rest.starts_with("<!--")) {
                if (!skipPast("-->")) return std::nullopt;
            } else if (rest.starts_with("<?") || rest.starts_with("<!")) {
                if (!skipPast(">")) return std::nullopt;
            } else {
                break;
            }
        }
        const size_t end = rest.find('>');
        if (!rest.starts_with('<') || end == std::string_view::npos) return std::nullopt;
        std::string_view tag = rest.substr(1, end - 1);
        rest.remove_prefix(end + 1);
        const bool isEmpty = tag.ends_with('/');
        const std::string_view name = tag.substr(0, tag.find_first_of(blanks));
        return isEmpty && !name.ends_with('/') ? emptyForm(name) : name;
    }

    /// "<string />" is "<string/>".
    static std::string_view emptyForm(std::string_view name) {
        for (const std::string_view known : {"dict/", "array/", "string/", "true/", "false/"})
            if (known.substr(0, known.size() - 1) == name) return known;
        return name;
    }

    /// The text up to the closing tag.
    std::optional<std::string> content(std::string_view name) {
        std::string out;
        while (!rest.empty()) {
            if (rest.starts_with("<![CDATA[")) {
                const size_t end = rest.find("]]>");
                if (end == std::string_view::npos) return std::nullopt;
                out += rest.substr(9, end - 9);
                rest.remove_prefix(end + 3);
            } else if (rest[0] == '<') {
                const auto tag = nextTag();
                if (!tag || !tag->starts_with('/') || tag->substr(1) != name) return std::nullopt;
                return out;
            } else if (rest[0] == '&') {
                if (!entity(out)) return std::nullopt;
            } else {
                const size_t end = std::min(rest.find_first_of("<&"), rest.size());
                out += rest.substr(0, end);
                rest.remove_prefix(end);
            }
        }
        return std::nullopt;
    }

    bool entity(std::string& out) {
        const size_t end = rest.find(';');
        if (end == std::string_view::npos) return false;
        std::string_view name = rest.substr(1, end - 1);
        rest.remove_prefix(end + 1);
        if (name.starts_with('#')) {
            const bool isHex = name.starts_with("#x");
            name.remove_prefix(isHex ? 2 : 1);
            uint32_t code = 0;
            const auto [stop, fault] =
                std::from_chars(name.data(), name.data() + name.size(), code, isHex ? 16 : 10);
            if (fault != std::errc() || stop != name.data() + name.size()) return false;
            out += utf8::encode(static_cast<char32_t>(code));
            return true;
        }
        static constexpr std::pair<std::string_view, char> known[] = {
            {"amp", '&'}, {"lt", '<'}, {"gt", '>'}, {"quot", '"'}, {"apos", '\''}};
        for (const auto& [word, letter] : known) {
            if (word == name) {
                out += letter;
                return true;
            }
        }
        return false;
    }

    template <class Number>
    static std::optional<Number> toNumber(std::string_view text) {
        text.remove_prefix(std::min(text.find_first_not_of(blanks), text.size()));
        text = text.substr(0, text.find_last_not_of(blanks) + 1);
        if (text.starts_with('+')) text.remove_prefix(1);
        Number number{};
        const auto [end, fault] = std::from_chars(text.data(), text.data() + text.size(), number);
        if (fault != std::errc() || end != text.data() + text.size()) return std::nullopt;
        return number;
    }

    std::optional<Property> element(std::string_view tag, int depth) {
        if (depth > deepest) return std::nullopt;
        if (tag == "true/") return Property{true};
        if (tag == "false/") return Property{false};
        if (tag == "string/") return Property{std::string()};
        if (tag == "array/") return Property{Property::List()};
        if (tag == "dict/") return Property{Property::Map()};
        if (tag == "array") return array(depth);
        if (tag == "dict") return dict(depth);
        const bool isText = tag == "string" || tag == "data" || tag == "date";
        if (!isText && tag != "integer" && tag != "real") return std::nullopt;
        auto text = content(tag);
        if (!text) return std::nullopt;
        if (isText) return Property{std::move(*text)};
        if (tag == "integer")
            if (const auto whole = toNumber<int>(*text)) return Property{*whole};
        if (const auto number = toNumber<double>(*text)) return Property{*number};
        return std::nullopt;
    }

    std::optional<Property> array(int depth) {
        Property::List list;
        for (auto tag = nextTag(); tag; tag = nextTag()) {
            if (*tag == "/array") return Property{std::move(list)};
            auto item = element(*tag, depth + 1);
            if (!item) return std::nullopt;
            list.push_back(std::move(*item));
        }
        return std::nullopt;
    }

    std::optional<Property> dict(int depth) {
        Property::Map map;
        for (auto tag = nextTag(); tag; tag = nextTag()) {
            if (*tag == "/dict") return Property{std::move(map)};
            if (*tag != "key") return std::nullopt;
            auto key = content("key");
            if (!key) return std::nullopt;
            const auto valueTag = nextTag();
            auto item = valueTag ? element(*valueTag, depth + 1) : std::nullopt;
            if (!item) return std::nullopt;
            map.insert_or_assign(std::move(*key), std::move(*item));
        }
        return std::nullopt;
    }

    std::string_view rest;
};

void writeText(std::string& out, const std::string& text) {
    for (const char c : text) {
        if (c == '&') {
            out += "&amp;";
        } else if (c == '<') {
            out += "&lt;";
        } else if (c == '>') {
            out += "&gt;";
        } else if (static_cast<unsigned char>(c) < ' ' && c != '\n' && c != '\t') {
            out += "&#" + std::to_string(c) + ";";
        } else {
            out += c;
        }
    }
}

struct Writer {
    std::string& out;
    std::string indent;

    void line(std::string_view text) const { out.append(indent).append(text).append("\n"); }
    void text(std::string_view tag, const std::string& content) const {
        out.append(indent).append("<").append(tag).append(">");
        writeText(out, content);
        out.append("</").append(tag).append(">\n");
    }

    void operator()(std::monostate) const { line("<string></string>"); }
    void operator()(bool flag) const { line(flag ? "<true/>" : "<false/>"); }
    void operator()(int number) const { text("integer", std::to_string(number)); }
    void operator()(double number) const {
        char buffer[32];  // the shortest form that reads back as the same number
        const auto end = std::to_chars(buffer, buffer + sizeof buffer, number).ptr;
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

bool Property::flag(bool fallback) const { return number(fallback ? 1 : 0) != 0; }

const Property& Property::operator[](const std::string& key) const {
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

Property parse(const std::string& xml) { return Reader(xml).document().value_or(Property()); }

std::string write(const Property& value) {
    std::string out = "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<plist version=\"1.0\">\n";
    std::visit(Writer{out, ""}, value.value);
    return out + "</plist>\n";
}

}  // namespace propertyList

}  // namespace dov
