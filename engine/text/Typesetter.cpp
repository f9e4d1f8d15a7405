/*
 * Divides a text into runs of one font for shaping, and into lines for layout. shape() gives
 * characters that the font lacks to the fallback font, while breakLines() sees only one width per
 * character and no glyphs. Both count in characters of the same decoded text, so that a glyph's
 * letter can be compared with the bounds of a line.
 */
#include "engine/text/Typesetter.h"

#include <algorithm>

#include "engine/text/Fonts.h"

namespace dov::typesetter {
namespace {

constexpr std::u32string_view neverFirst =
    U"、。，．・：；！？」』）】］｝〉》〕”’…‥ー〜～々ゝゞヽヾ"
    U"ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ"
    U"!?.,:;%)]}";
constexpr std::u32string_view neverLast = U"「『（【［｛〈《〔“‘([{";

bool contains(std::u32string_view set, char32_t c) { return set.find(c) != set.npos; }

/// Accents and the like, which belong to the letter before them.
bool isMark(char32_t c) { return (c >= 0x300 && c < 0x370) || c == 0x3099 || c == 0x309A; }

/// Japanese letters, symbols and the like: a line may break beside them without a blank.
bool standsAlone(char32_t c) { return c >= 0x2E80 || (c >= 0x2190 && c < 0x2C00) || c == U'※'; }

}  // namespace

// The prohibitions come first: a break between two kanji is allowed, but not before a closing
// bracket. Two Latin letters need a blank between them.
bool mayBreak(char32_t before, char32_t after) {
    if (isBlank(after) || isMark(after) || contains(neverFirst, after) || contains(neverLast, before))
        return false;
    return isBlank(before) || standsAlone(before) || standsAlone(after);
}

bool isBlank(char32_t c) { return c == U' ' || c == U'\u3000' || c == U'\t'; }

bool isInvisible(char32_t c) {
    return (c < 0x20 && c != U'\t') || (c >= 0x7F && c < 0xA0) || (c >= 0x200B && c < 0x2010) ||
           (c >= 0x2028 && c < 0x202F) || (c >= 0x2060 && c < 0x2070) || (c >= 0xFE00 && c < 0xFE10) ||
           c == 0xFEFF || (c >= 0xE0000 && c < 0xE1000);
}

std::vector<Glyph> shape(std::u32string_view text, const ref<Font>& font) {
    std::vector<Glyph> glyphs;
    glyphs.reserve(text.size());
    const int count = static_cast<int>(text.size());
    const auto fontFor = [&](char32_t c) -> const ref<Font>& {
        return font->has(c) ? font : fonts::second();
    };
    for (int begin = 0; begin < count;) {
        // Invisible characters end a run and get no glyph, so their width stays 0.
        if (isInvisible(text[begin])) {
            ++begin;
            continue;
        }
        const ref<Font>& runFont = fontFor(text[begin]);
        int end = begin + 1;
        // A mark stays in the run of its letter even if that font lacks it, since only glyphs
        // shaped together can be combined.
        while (end < count && !isInvisible(text[end]) && (isMark(text[end]) || fontFor(text[end]) == runFont))
            ++end;
        runFont->shape(text, begin, end, glyphs);
        begin = end;
    }
    return glyphs;
}

std::vector<Line> breakLines(std::u32string_view text, const std::vector<float>& advances, float width) {
    constexpr float tolerance = 0.01f;
    std::vector<Line> lines;
    const int count = static_cast<int>(text.size());
    Line line;
    int chance = 0;  // the last possible break in this line
    const auto finish = [&](int end, int next) {
        line.end = end;
        for (int i = line.begin; i < end; ++i) line.width += advances[i];
        lines.push_back(line);
        line = {next, next, 0};
        chance = next;
    };

    float pen = 0;
    for (int i = 0; i < count; ++i) {
        if (text[i] == U'\n') {
            finish(i, i + 1);
            pen = 0;
            continue;
        }
        if (i > line.begin && mayBreak(text[i - 1], text[i])) chance = i;
        // Blanks may pass the edge; they are trimmed if the line breaks there.
        const bool fits = width <= 0 || isBlank(text[i]) || pen + advances[i] <= width + tolerance;
        // A line takes its first character even if it is too wide, otherwise the loop would not
        // advance.
        if (fits || i == line.begin) {
            pen += advances[i];
            continue;
        }
        // With widths of 10 and a limit of 30, "ab cd" fails at "c": the line ends after "b", and
        // the next begins at "c". Without a possible break, the word is split here.
        const int next = chance > line.begin ? chance : i;
        int end = next;
        while (end > line.begin + 1 && isBlank(text[end - 1])) --end;
        finish(end, next);
        pen = 0;
        // The loop's increment leads to `next`, so characters carried over are measured again.
        i = next - 1;
    }
    finish(count, count);
    return lines;
}

}  // namespace dov::typesetter
