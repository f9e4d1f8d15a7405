#pragma once

#include <string_view>

namespace dov {

/// Removes the number that the text begins with and returns it, or returns 0 when there is none. The locale
/// has no influence. It replaces std::from_chars, which libc++ has for floating point only since version 20.
double takeNumber(std::string_view& text);

}  // namespace dov
