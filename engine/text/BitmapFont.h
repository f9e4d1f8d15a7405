#pragma once

#include <string>
#include <unordered_map>

#include "engine/text/Font.h"

namespace dov {

/// A font of pre-rendered glyphs: a picture and a list of their places in it (.fnt).
class BitmapFont : public Made<BitmapFont, Font> {
  public:
    /// `list` is the content of `file`; the picture is in the same folder.
    bool init(const std::string& file, const std::string& list);
    /// The size for which the glyphs were rendered.
    float size() const { return points; }
    bool has(char32_t character) const override { return letters.contains(character); }
    void shape(std::u32string_view text, int begin, int end, std::vector<Glyph>& glyphs) override;
    GlyphPicture picture(unsigned glyph, float size, float outline, float width) override;

  private:
    struct Letter {
        Rect part;
        Vec2 place;  // offset of the upper left corner from the pen, which is at the top of the line; y down
        float advance = 0;
    };
    float points = 1;
    float base = 0;
    ref<Picture> page;
    std::unordered_map<char32_t, Letter> letters;
};

}  // namespace dov
