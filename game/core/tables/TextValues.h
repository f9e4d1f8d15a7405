#pragma once

#include <algorithm>
#include <array>
#include <string>
#include <string_view>
#include <vector>

namespace dov {

// Conversions for strings from tables and downloads. They never fail: what isn't a number reads as 0.

/// The number at the start of the text. A number too large for 32 bits gives the nearest one that fits.
int toInt(std::string_view text);
double toNumber(std::string_view text);
/// Anything but "0" and "false" is true.
bool toFlag(std::string_view text);

/// The pieces between the separators; an empty text has none.
std::vector<std::string_view> split(std::string_view text, std::string_view separators);
/// A list of ids, separated by commas or colons.
std::vector<int> toInts(std::string_view text);
/// Groups of numbers, such as "id:count:weight,…". Groups of another size are skipped.
template <size_t size>
std::vector<std::array<int, size>> toGroups(std::string_view text) {
    std::vector<std::array<int, size>> groups;
    for (const std::string_view piece : split(text, ",")) {
        const std::vector<int> numbers = toInts(piece);
        if (numbers.size() == size) std::copy_n(numbers.begin(), size, groups.emplace_back().begin());
    }
    return groups;
}

}  // namespace dov
