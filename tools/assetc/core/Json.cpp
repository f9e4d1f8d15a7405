/*
 * Reads JSON text into a tree of `Json` values and writes strings back as JSON. `parseJson` runs a
 * `Parser`, which descends recursively through `readValue` while a single pointer moves forward
 * over the text. The first error ends the parse with a `Fault` that carries the current line.
 * `quoted` escapes what `readText` would refuse inside a string, so its result can be read again.
 */
#include "tools/assetc/core/Json.h"

#include <algorithm>
#include <cstring>

namespace dov {

namespace {

// Keeps pointers into the text and a reference to the path, so both must outlive it. The values it
// returns own their text.
class Parser {
  public:
    Parser(const std::string& text, const std::string& path)
        : at(text.data()), end(at + text.size()), path(path) {}

    Json document() {
        Json value = readValue(0);
        skipBlanks();
        if (at != end) fail("there is something after the end");
        return value;
    }

  private:
    [[noreturn]] void fail(const std::string& what) const { throw Fault({path, line}, what); }

    void skipBlanks() {
        // `strchr` also finds the terminating zero, hence the extra test of `*at`. Lines need
        // counting only here, because a raw line break within a string is an error.
        for (; at < end && std::strchr(" \t\r\n", *at) && *at; at++) line += *at == '\n';
    }

    bool take(char wanted) {
        skipBlanks();
        if (at == end || *at != wanted) return false;
        at++;
        return true;
    }

    void expect(char wanted) {
        if (!take(wanted)) fail(std::string("\"") + wanted + "\" is missing here");
    }

    Json readValue(int depth) {
        // Limits the recursion, so that deep nesting gives an error instead of exhausting the
        // stack. The outermost value has depth 0.
        if (depth > 100) fail("nested too deeply");
        skipBlanks();
        Json value;
        // Set after the blanks, so it is the line on which the value begins, even if an object
        // ends much later.
        value.line = line;
        if (at == end) fail("the file ends too early");
        if (take('[')) {
            value.kind = Json::Kind::array;
            if (take(']')) return value;
            // After a comma another value must follow. In "[1,]" `readWord` finds no characters
            // and reports a missing value.
            do value.items.push_back(readValue(depth + 1));
            while (take(','));
            expect(']');
        } else if (take('{')) {
            value.kind = Json::Kind::object;
            if (take('}')) return value;
            do {
                skipBlanks();
                std::string name = readText();
                if (value.member(name)) fail("\"" + name + "\" is defined twice");
                expect(':');
                value.members.push_back({std::move(name), readValue(depth + 1)});
            } while (take(','));
            expect('}');
        } else if (*at == '"') {
            value.kind = Json::Kind::text;
            value.text = readText();
        } else {
            readWord(value);
        }
        return value;
    }

    void readWord(Json& value) {
        const char* from = at;
        while (at < end && (std::isalnum(static_cast<unsigned char>(*at)) || std::strchr("+-.", *at)) && *at)
            at++;
        // Stays empty if a character such as "}" stands where a value should be; the number check
        // below then reports it. "null" needs no branch, since that is the kind a `Json` starts
        // with.
        value.text.assign(from, at);
        if (value.text == "true" || value.text == "false")
            value.kind = Json::Kind::flag;
        else if (value.text != "null") {
            value.kind = Json::Kind::number;
            char* rest = nullptr;
            std::strtod(value.text.c_str(), &rest);
            // `strtod` must use up the whole word. It would also take "+5" and ".5", which the
            // test of the first character refuses.
            const bool isNumber =
                !value.text.empty() && *rest == '\0' &&
                (std::isdigit(static_cast<unsigned char>(value.text[0])) || value.text[0] == '-');
            if (!isNumber) fail("a value is missing or misspelt here");
        }
    }

    std::string readText() {
        if (at == end || *at != '"') fail("a text in quotes is missing here");
        std::string text;
        // `at` stands on the opening quote. Each round ends on the last character it used, which
        // the loop then steps over.
        for (at++; at < end && *at != '"'; at++) {
            if (static_cast<unsigned char>(*at) < ' ') fail("a text does not end on its line");
            if (*at != '\\') {
                text += *at;
                continue;
            }
            if (++at == end) break;
            // The two strings run in parallel: "n" has index 5 in `codes`, and index 5 in
            // `meanings` is the line break.
            static constexpr const char *codes = "\"\\/bfnrt", *meanings = "\"\\/\b\f\n\r\t";
            if (*at == 'u')
                text += readCode();
            else if (const char* code = std::strchr(codes, *at); code && *code)
                text += meanings[code - codes];
            else
                fail(std::string("unknown escape \\") + *at);
        }
        if (at == end) fail("a text has no end");
        at++;
        return text;
    }

    /// Reads the digits of a \u escape. Surrogate pairs are refused: the files are UTF-8, so such a character
    /// can be written directly.
    std::string readCode() {
        // `at` is on the "u", so it and four digits must remain.
        if (end - at < 5) fail("a text has no end");
        const std::string digits(at + 1, at + 5);
        // Checked beforehand, because `stoi` would accept a sign or blanks.
        if (digits.find_first_not_of("0123456789abcdefABCDEF") != std::string::npos) fail("wrong \\u code");
        at += 4;
        const int code = std::stoi(digits, nullptr, 16);
        if (code >= 0xD800 && code < 0xE000) fail("write this character as it is, not as \\u codes");
        if (code < 0x80) return {static_cast<char>(code)};
        // Code E9 becomes the UTF-8 bytes C3 A9. In the three-byte case below, 20AC becomes E2 82
        // AC.
        if (code < 0x800) return {static_cast<char>(0xC0 | code >> 6), static_cast<char>(0x80 | (code & 63))};
        return {static_cast<char>(0xE0 | code >> 12), static_cast<char>(0x80 | (code >> 6 & 63)),
                static_cast<char>(0x80 | (code & 63))};
    }

    const char* at;
    const char* end;
    const std::string& path;
    int line = 1;
};

}  // namespace

// Gives null for a missing name and also for values that aren't objects, as they have no members.
// The pointer is valid only while `members` stays unchanged.
const Json* Json::member(const std::string& name) const {
    const auto found =
        std::find_if(members.begin(), members.end(), [&](const auto& member) { return member.name == name; });
    return found == members.end() ? nullptr : &found->value;
}

Json parseJson(const std::string& text, const std::string& shownPath) {
    return Parser(text, shownPath).document();
}

std::string quoted(const std::string& text) {
    std::string result = "\"";
    for (const char c : text) {
        if (c == '"' || c == '\\')
            result += {'\\', c};
        else if (c == '\n')
            result += "\\n";
        else if (static_cast<unsigned char>(c) < ' ')
            result += "\\u00" + std::string(c < 16 ? "0" : "1") + "0123456789abcdef"[c & 15];
        else
            result += c;
    }
    return result + "\"";
}

}  // namespace dov
