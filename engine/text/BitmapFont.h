#pragma once

#include <string>
#include <unordered_map>

#include "engine/text/Font.h"

namespace dov {

/// Pre-rendered glyphs in a picture, with a list of where each one lies (.fnt).
class BitmapFont : public Made<BitmapFont, Font> {
  public:
    /// The list that was read from `file`; the picture lies beside it.
    bool init(const std::string& file, const std::string& list);
    /// Its letters are meant to be shown at this size.
    float size() const { return points; }
    bool has(char32_t character) const override { return letters.contains(character); }
    void shape(std::u32string_view text, int begin, int end, std::vector<Glyph>& glyphs) override;
    GlyphPicture picture(unsigned glyph, float size, float outline, float width) override;

  private:
    struct Letter {
        Rect part;
        Vec2 place;  // from the pen at the top of the line to the upper left corner, downwards
        float advance = 0;
    };
    float points = 1;
    float base = 0;
    ref<Picture> page;
    std::unordered_map<char32_t, Letter> letters;
};

}  // namespace dov
