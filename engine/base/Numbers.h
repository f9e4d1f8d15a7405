#pragma once

#include <string_view>

namespace dov {

/// Parses the number at the start of the text and removes it from the text; returns 0 if there is none. The
/// locale has no influence. Replaces std::from_chars, which libc++ supports for floating point only since
/// version 20.
double takeNumber(std::string_view& text);

}  // namespace dov
