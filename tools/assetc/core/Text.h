#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "tools/assetc/core/Report.h"

namespace dov {

struct ListLine {
    Place place;
    std::vector<std::string> words;
};

/// Splits a list file into lines of words. A "#" that stands alone begins a comment. A word in "quotes" may
/// contain blanks, also after a "=".
std::vector<ListLine> readList(const std::string& text, const std::string& shownPath);

std::vector<std::string> split(std::string_view text, char separator);
std::string join(const std::vector<std::string>& parts, std::string_view separator);
/// Escapes a text for XML.
std::string escaped(const std::string& text);
std::string trimmed(std::string_view text);
std::string replaced(std::string text, std::string_view what, std::string_view with);
/// The shortest text for a number. The decimal sign is always a point.
std::string numberText(double value);

/// Reads whole numbers written like "1..7,11,12".
std::vector<int> readRanges(const std::string& text, const Place& place);
int readInt(const std::string& text, const Place& place);
double readNumber(const std::string& text, const Place& place);

std::vector<char32_t> codePoints(std::string_view text);

}  // namespace dov
