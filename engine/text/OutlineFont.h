#pragma once

#include <string>
#include <unordered_map>

#include "engine/text/Font.h"

struct FT_FaceRec_;
struct hb_font_t;

namespace dov {

/// A TrueType or OpenType font. Its glyphs are rendered for the resolution of the real window, and cached.
class OutlineFont : public Made<OutlineFont, Font> {
  public:
    /// The glyph for characters that no font has: an empty box.
    static constexpr unsigned box = 0xFFFF;

    /// An invalid file results in a font without characters.
    bool init(const std::string& path);
    bool has(char32_t character) const override;
    void shape(std::u32string_view text, int begin, int end, std::vector<Glyph>& glyphs) override;
    GlyphPicture picture(unsigned glyph, float size, float outline, float width) override;

  protected:
    ~OutlineFont() override;

  private:
    hb_font_t* shaper = nullptr;  // also keeps the file mapped for `face`
    FT_FaceRec_* face = nullptr;
    std::unordered_map<uint64_t, GlyphPicture> drawn;
    unsigned generation = 0;  // of the glyph pages that `drawn` belongs to
};

}  // namespace dov
