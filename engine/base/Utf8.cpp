/*
 * Converts between UTF-8, UTF-32 and UTF-16. Reading UTF-8 goes through next, which moves an index
 * through the text, and writing it goes through encode for a single character. Malformed input
 * doesn't fail: both put U+FFFD in its place, so the conversions always return a result.
 */
#include "engine/base/Utf8.h"

namespace dov::utf8 {
namespace {

constexpr char32_t broken = 0xFFFD;

/// Decodes the character at `at` and advances `at` past it, by at least one byte.
char32_t next(std::string_view text, size_t& at) {
    const auto byte = [&](size_t i) { return static_cast<unsigned char>(text[i]); };
    const unsigned char first = byte(at++);
    if (first < 0x80) return first;
    int more = 0;
    char32_t value = 0;
    // The smallest value that needs this many bytes; it exposes overlong forms such as C0 80,
    // which would decode to 0.
    char32_t least = 0;
    if ((first & 0xE0) == 0xC0) {
        more = 1, value = first & 0x1F, least = 0x80;
    } else if ((first & 0xF0) == 0xE0) {
        more = 2, value = first & 0x0F, least = 0x800;
    } else if ((first & 0xF8) == 0xF0) {
        more = 3, value = first & 0x07, least = 0x10000;
    } else {
        // A continuation byte without a start, or a byte from F8 up.
        return broken;
    }
    size_t end = at;
    for (int i = 0; i < more; ++i, ++end) {
        // Only the first byte is consumed here, so the others are decoded again: E2 82 41 gives
        // U+FFFD twice and then A.
        if (end >= text.size() || (byte(end) & 0xC0) != 0x80) return broken;
        value = (value << 6) | (byte(end) & 0x3F);
    }
    const bool surrogate = value >= 0xD800 && value <= 0xDFFF;
    if (value < least || value > 0x10FFFF || surrogate) return broken;
    at = end;
    return value;
}

}  // namespace

std::u32string decode(std::string_view text) {
    std::u32string out;
    // A character takes at least one byte, so this is enough room.
    out.reserve(text.size());
    for (size_t at = 0; at < text.size();) out += next(text, at);
    return out;
}

std::string encode(char32_t c) {
    std::string out;
    if (c > 0x10FFFF || (c >= 0xD800 && c <= 0xDFFF)) c = broken;
    if (c < 0x80) {
        out += static_cast<char>(c);
    } else if (c < 0x800) {
        out += static_cast<char>(0xC0 | (c >> 6));
        out += static_cast<char>(0x80 | (c & 0x3F));
    } else if (c < 0x10000) {
        // U+20AC, for example, is split into 4, 6 and 6 bits and becomes E2 82 AC.
        out += static_cast<char>(0xE0 | (c >> 12));
        out += static_cast<char>(0x80 | ((c >> 6) & 0x3F));
        out += static_cast<char>(0x80 | (c & 0x3F));
    } else {
        out += static_cast<char>(0xF0 | (c >> 18));
        out += static_cast<char>(0x80 | ((c >> 12) & 0x3F));
        out += static_cast<char>(0x80 | ((c >> 6) & 0x3F));
        out += static_cast<char>(0x80 | (c & 0x3F));
    }
    return out;
}

std::string encode(std::u32string_view characters) {
    std::string out;
    for (const char32_t c : characters) out += encode(c);
    return out;
}

// Counts code points, not bytes; a byte that can't be decoded counts as one.
size_t length(std::string_view text) {
    size_t count = 0;
    for (size_t at = 0; at < text.size(); ++count) next(text, at);
    return count;
}

std::u16string toUtf16(std::string_view text) {
    std::u16string out;
    for (size_t at = 0; at < text.size();) {
        const char32_t c = next(text, at);
        if (c < 0x10000) {
            out += static_cast<char16_t>(c);
        } else {
            // The 20 bits above 0x10000 are split in two: U+1F600 leaves 0xF600, which gives D83D
            // and DE00.
            out += static_cast<char16_t>(0xD800 + ((c - 0x10000) >> 10));
            out += static_cast<char16_t>(0xDC00 + ((c - 0x10000) & 0x3FF));
        }
    }
    return out;
}

std::string fromUtf16(std::u16string_view text) {
    std::string out;
    for (size_t at = 0; at < text.size(); ++at) {
        const char16_t unit = text[at];
        const bool high = unit >= 0xD800 && unit <= 0xDBFF;
        const bool paired = high && at + 1 < text.size() && text[at + 1] >= 0xDC00 && text[at + 1] <= 0xDFFF;
        if (paired) {
            out += encode(0x10000 + ((char32_t(unit) - 0xD800) << 10) + (text[at + 1] - 0xDC00));
            // Skips the low half, which has just been used.
            ++at;
        } else {
            out += encode(char32_t(unit));  // half of a surrogate pair becomes U+FFFD
        }
    }
    return out;
}

}  // namespace dov::utf8
