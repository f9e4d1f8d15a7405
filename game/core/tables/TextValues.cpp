/*
 * Reads numbers, flags and lists out of loosely written text. toInt and toNumber share
 * withoutBlanks, and toInts sends the pieces of split through toInt, so "3:,5" gives 3, 0 and 5.
 */
#include "game/core/tables/TextValues.h"

#include <algorithm>
#include <charconv>
#include <limits>

#include "engine/base/Numbers.h"

namespace dov {
namespace {

std::string_view withoutBlanks(std::string_view text) {
    // find_first_not_of gives npos for an all-blank text, and the cap keeps remove_prefix within
    // the text.
    text.remove_prefix(std::min(text.find_first_not_of(" \t\r\n"), text.size()));
    // from_chars doesn't accept a plus sign.
    if (text.starts_with('+')) text.remove_prefix(1);
    return text;
}

}  // namespace

int toInt(std::string_view text) {
    text = withoutBlanks(text);
    int number = 0;
    const auto fault = std::from_chars(text.data(), text.data() + text.size(), number).ec;
    // Without leading digits from_chars leaves number at 0.
    if (fault != std::errc::result_out_of_range) return number;
    return text.starts_with('-') ? std::numeric_limits<int>::min() : std::numeric_limits<int>::max();
}

double toNumber(std::string_view text) {
    text = withoutBlanks(text);
    return takeNumber(text);
}

// The match is exact, so an empty text or "False" counts as true.
bool toFlag(std::string_view text) { return text != "0" && text != "false"; }

std::vector<std::string_view> split(std::string_view text, std::string_view separators) {
    std::vector<std::string_view> pieces;
    while (!text.empty()) {
        const size_t end = std::min(text.find_first_of(separators), text.size());
        pieces.push_back(text.substr(0, end));
        // "a," gives just "a", but ",a" starts with an empty piece.
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    return pieces;
}

std::vector<int> toInts(std::string_view text) {
    std::vector<int> ids;
    for (const std::string_view piece : split(text, ",:")) ids.push_back(toInt(piece));
    return ids;
}

}  // namespace dov
