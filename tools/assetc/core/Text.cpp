/*
 * Parses and formats the small texts that the modules share. `readList` cuts a file into lines and
 * these into words, and keeps the place of each line for messages. Ranges go through `split` and
 * `readInt`, and XML escaping through `replaced`. The number readers throw a Fault at the caller's
 * place unless the whole text is a number.
 */
#include "tools/assetc/core/Text.h"

#include <glib.h>

#include <charconv>

namespace dov {

std::vector<ListLine> readList(const std::string& text, const std::string& shownPath) {
    std::vector<ListLine> lines;
    int number = 0;
    for (const std::string& line : split(text, '\n')) {
        // Counts all lines, so that places stay right although lines without words are dropped
        // below.
        ListLine read{{shownPath, ++number}, {}};
        std::string word;
        bool quoted = false, any = false;
        // Runs one step past the end, where c is '\0', so that the last word is finished like the
        // others.
        for (size_t i = 0; i <= line.size(); i++) {
            const char c = i < line.size() ? line[i] : '\0';
            const bool blank = c == ' ' || c == '\t' || c == '\r' || c == '\0';
            if (quoted && c == '\0') throw Fault(read.place, "a quote is not closed");
            if (c == '"') {
                quoted = !quoted;
                // Makes "" a word, although it adds no character.
                any = true;
            } else if (blank && !quoted) {
                if (word == "#") break;
                if (any) read.words.push_back(std::move(word));
                word.clear();
                any = false;
            } else {
                word += c;
                any = true;
            }
        }
        if (!read.words.empty()) lines.push_back(std::move(read));
    }
    return lines;
}

// Never returns an empty list: "a,,b" gives "a", "" and "b", and an empty text gives one empty
// part.
std::vector<std::string> split(std::string_view text, char separator) {
    std::vector<std::string> parts;
    size_t from = 0;
    for (size_t to; (to = text.find(separator, from)) != std::string_view::npos; from = to + 1)
        parts.emplace_back(text.substr(from, to - from));
    parts.emplace_back(text.substr(from));
    return parts;
}

std::string join(const std::vector<std::string>& parts, std::string_view separator) {
    std::string text;
    for (const std::string& part : parts) {
        // Compares addresses, not texts, so that a later part equal to the first still gets its
        // separator.
        if (&part != &parts.front()) text += separator;
        text += part;
    }
    return text;
}

std::string escaped(const std::string& text) {
    // The & has to come first; otherwise the & of a new &lt; would be escaped again.
    return replaced(replaced(replaced(text, "&", "&amp;"), "<", "&lt;"), "\"", "&quot;");
}

std::string trimmed(std::string_view text) {
    const size_t from = text.find_first_not_of(" \t\r");
    if (from == std::string_view::npos) return {};
    return std::string(text.substr(from, text.find_last_not_of(" \t\r") - from + 1));
}

std::string replaced(std::string text, std::string_view what, std::string_view with) {
    // Continues behind the inserted text. Searching it again would never end where `with` contains
    // `what`, as with & and &amp;.
    for (size_t at = 0; (at = text.find(what, at)) != std::string::npos; at += with.size())
        text.replace(at, what.size(), with);
    return text;
}

std::string numberText(double value) {
    char text[32];
    const auto end = std::to_chars(text, text + sizeof text, value).ptr;
    return {text, end};
}

std::vector<int> readRanges(const std::string& text, const Place& place) {
    std::vector<int> numbers;
    for (const std::string& part : split(text, ',')) {
        const size_t dots = part.find("..");
        // Without dots this is the whole part. "1..3,7" gives 1, 2, 3, 7; a backward range such as
        // "3..1" gives nothing.
        const int from = readInt(part.substr(0, dots), place);
        const int to = dots == std::string::npos ? from : readInt(part.substr(dots + 2), place);
        for (int i = from; i <= to; i++) numbers.push_back(i);
    }
    return numbers;
}

int readInt(const std::string& text, const Place& place) {
    int value = 0;
    const auto [end, wrong] = std::from_chars(text.data(), text.data() + text.size(), value);
    // from_chars stops at the first character that doesn't fit, so "12x" is refused only by the
    // comparison with the end.
    if (wrong != std::errc() || end != text.data() + text.size())
        throw Fault(place, "\"" + text + "\" is not a whole number");
    return value;
}

double readNumber(const std::string& text, const Place& place) {
    double value = 0;
    const auto [end, wrong] = std::from_chars(text.data(), text.data() + text.size(), value);
    if (wrong != std::errc() || end != text.data() + text.size())
        throw Fault(place, "\"" + text + "\" is not a number");
    return value;
}

std::vector<char32_t> codePoints(std::string_view text) {
    std::vector<char32_t> codes;
    const char* end = text.data() + text.size();
    for (const char* at = text.data(); at < end; at = g_utf8_next_char(at)) {
        const gunichar code = g_utf8_get_char_validated(at, end - at);
        // The function reports errors as -1 and -2, the two highest values. Text from the first
        // invalid sequence on is left out.
        if (code >= static_cast<gunichar>(-2)) break;
        codes.push_back(code);
    }
    return codes;
}

}  // namespace dov
