#pragma once

#include <string_view>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "engine/graphics/Texture.h"

namespace dov {

class Font;

/// One glyph of a shaped text. Its measures are fractions of the font size, so they scale with the text.
struct Glyph {
    ref<Font> font;
    unsigned id = 0;
    int letter = 0;  // index of the first character that it stands for
    float advance = 0;
    Vec2 shift;
};

/// The picture of a glyph, and the box it fills in points, relative to the pen on the baseline.
struct GlyphPicture {
    ref<Picture> page;  // empty for blanks
    Rect part;
    Rect box;
};

/// The interface of outline and bitmap fonts.
class Font : public Ref {
  public:
    /// Distances as fractions of the font size: from the top of a line to its baseline, and from line to
    /// line.
    float ascent() const { return rise; }
    float lineHeight() const { return step; }
    virtual bool has(char32_t character) const = 0;
    /// Appends the glyphs for the characters from `begin` to `end`.
    virtual void shape(std::u32string_view text, int begin, int end, std::vector<Glyph>& glyphs) = 0;
    /// Returns the picture of a glyph or, if `outline` is not 0, of its outline with that width in points
    /// (bitmap fonts have no outlines). A `width` below 1 condenses the glyph.
    virtual GlyphPicture picture(unsigned glyph, float size, float outline, float width) = 0;

  protected:
    float rise = 0.88f;
    float step = 1;
};

}  // namespace dov
