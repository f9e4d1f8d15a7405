#pragma once

#include <string>
#include <string_view>

namespace dov::utf8 {

/// Decodes UTF-8. Each invalid byte becomes U+FFFD, so any input can be drawn.
std::u32string decode(std::string_view text);
std::string encode(std::u32string_view characters);
std::string encode(char32_t character);
/// The number of characters, not bytes.
size_t length(std::string_view text);

/// For Java, whose strings are UTF-16.
std::u16string toUtf16(std::string_view text);
std::string fromUtf16(std::u16string_view text);

}  // namespace dov::utf8
