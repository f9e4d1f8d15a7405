#pragma once

#include <charconv>
#include <cmath>
#include <string>

namespace dov {

/// Parses a string that consists of nothing but a number. The decimal sign is a point in every locale.
template <class Number>
bool readNumber(const std::string& text, Number& number) {
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size();
}

inline bool isNonNegativeNumber(const std::string& text) {
    double number = 0;
    return readNumber(text, number) && std::isfinite(number) && number >= 0;
}

}  // namespace dov
