/*
 * Expands placeholders in one pass over the text: formatValues finds a percent sign, readPlace
 * parses what follows, and writeValue renders the next value by its stored type. The text itself
 * never reaches snprintf, only the parsed number of decimals. A percent sign that starts no
 * readable placeholder, or has no value left, is copied and uses up no value.
 */
#include "engine/base/Format.h"

#include <algorithm>
#include <cstdio>

namespace dov {
namespace {

struct Place {
    bool zeros = false;
    int width = 0;
    int decimals = -1;
    char kind = 0;
    size_t length = 0;  // of the placeholder; 0 if there is none
};

Place readPlace(std::string_view text) {
    constexpr size_t longest = 3;  // digits of a width; with more, the % is taken as plain text
    Place place;
    size_t at = 1;
    const auto number = [&](int& out) {
        const size_t start = at;
        out = 0;
        // A fourth digit stays unread: in %1234d the width becomes 123, the 4 is no valid letter,
        // and length stays 0.
        while (at < text.size() && text[at] >= '0' && text[at] <= '9' && at - start < longest)
            out = out * 10 + (text[at++] - '0');
    };
    if (at < text.size() && text[at] == '0') {
        place.zeros = true;
        ++at;
    }
    number(place.width);
    if (at < text.size() && text[at] == '.') {
        ++at;
        number(place.decimals);
        // The limit keeps the result within writeValue's buffer: a sign, 309 digits, the point and
        // 17 decimals make 328 characters.
        place.decimals = std::min(place.decimals, 17);
    }
    if (at < text.size() && (text[at] == 'd' || text[at] == 's' || text[at] == 'f')) {
        place.kind = text[at];
        place.length = at + 1;
    }
    return place;
}

std::string writeValue(const FormatValue& value, const Place& place) {
    std::string out;
    if (const auto* text = std::get_if<std::string>(&value.get())) {
        out = *text;
    } else if (const auto* whole = std::get_if<long long>(&value.get()); whole && place.kind != 'f') {
        out = std::to_string(*whole);
    } else {
        const double number = whole ? static_cast<double>(*whole) : std::get<double>(value.get());
        char buffer[400];  // the largest double has 309 digits before its point
        // A double under %d is rounded to a whole number, so 2.7 gives 3; otherwise 6 decimals are
        // the default, as in printf.
        const int decimals = place.decimals >= 0 ? place.decimals : (place.kind == 'd' ? 0 : 6);
        std::snprintf(buffer, sizeof buffer, "%.*f", decimals, number);
        out = buffer;
    }
    const auto width = static_cast<size_t>(place.width);
    if (out.size() < width) {
        // Zeros go behind a minus sign: -5 with %03d becomes -05, not 0-5.
        const bool negative = place.zeros && !out.empty() && out[0] == '-';
        out.insert(negative ? 1 : 0, width - out.size(), place.zeros ? '0' : ' ');
    }
    return out;
}

}  // namespace

std::string formatValues(std::string_view text, const std::vector<FormatValue>& values) {
    std::string out;
    out.reserve(text.size() + 16);
    size_t next = 0;
    for (size_t at = 0; at < text.size();) {
        if (text[at] != '%') {
            out += text[at++];
            continue;
        }
        if (text.substr(at, 2) == "%%") {
            out += '%';
            at += 2;
            continue;
        }
        const Place place = readPlace(text.substr(at));
        if (place.length == 0 || next >= values.size()) {
            out += text[at++];
            continue;
        }
        out += writeValue(values[next++], place);
        at += place.length;
    }
    return out;
}

}  // namespace dov
