#pragma once

#include <string>
#include <unordered_map>

#include "engine/text/Font.h"

struct FT_FaceRec_;
struct hb_font_t;

namespace dov {

/// A TrueType or OpenType file. Its glyphs are drawn at the size that they have in the real window, once.
class OutlineFont : public Made<OutlineFont, Font> {
  public:
    /// The glyph for what no font can draw: an empty box.
    static constexpr unsigned box = 0xFFFF;

    /// A file that is no font gives one that has no character.
    bool init(const std::string& path);
    bool has(char32_t character) const override;
    void shape(std::u32string_view text, int begin, int end, std::vector<Glyph>& glyphs) override;
    GlyphPicture picture(unsigned glyph, float size, float outline, float width) override;

  protected:
    ~OutlineFont() override;

  private:
    hb_font_t* shaper = nullptr;  // it keeps the file open for both
    FT_FaceRec_* face = nullptr;
    std::unordered_map<uint64_t, GlyphPicture> drawn;
    unsigned generation = 0;  // of the glyph pages that `drawn` belongs to
};

}  // namespace dov
