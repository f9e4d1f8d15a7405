#pragma once

#include <string>
#include <string_view>

namespace dov::utf8 {

/// The characters of a text; each broken byte becomes U+FFFD, so any input gives something that can be drawn.
std::u32string decode(std::string_view text);
std::string encode(std::u32string_view characters);
std::string encode(char32_t character);
/// Characters, not bytes.
size_t length(std::string_view text);

/// For Java, whose texts are UTF-16.
std::u16string toUtf16(std::string_view text);
std::string fromUtf16(std::u16string_view text);

}  // namespace dov::utf8
