#pragma once

#include <string_view>
#include <vector>

#include "engine/text/Font.h"

namespace dov::typesetter {

/// Returns the glyphs for a text. Characters that its font lacks come from the fallback font, or become an
/// empty box if that lacks them, too. Line breaks and invisible characters have no glyph.
std::vector<Glyph> shape(std::u32string_view text, const ref<Font>& font);

/// One line: the characters from `begin` to `end`.
struct Line {
    int begin = 0;
    int end = 0;
    float width = 0;
};

/// Breaks a text at its line breaks and, if `width` is not 0, breaks lines that are too long. Japanese may
/// break between any two letters; Latin words stay whole if they fit into a line. Where possible, no line
/// begins with a full stop or the like, or ends with an opening bracket. `advances` has the width of each
/// character.
std::vector<Line> breakLines(std::u32string_view text, const std::vector<float>& advances, float width);

/// Whether a line may end between these two characters, by the rules above.
bool mayBreak(char32_t before, char32_t after);
bool isBlank(char32_t c);
/// Control characters, joiners and the like: they take no room.
bool isInvisible(char32_t c);

}  // namespace dov::typesetter
