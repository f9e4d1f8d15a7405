#pragma once

#include <string>

#include "engine/text/TextNode.h"

namespace dov {

/// A text in an outline font.
class Label : public Made<Label, TextNode> {
  public:
    bool init(const std::string& text, const TextStyle& style);
    bool init(const std::string& text, const std::string& font, float size);

    float fontSize() const { return style().size; }
    void setFontSize(float size);
    void setBox(Size box);
    /// The outline keeps its own colour when the text is tinted.
    void setOutline(Color color, float width) { outlineWith(color, width); }
};

namespace fonts {
/// Whether a font has every character of a text.
bool covers(const std::string& font, const std::string& text);
/// Sets the fallback font. It supplies the glyphs that others lack, and is used for a system font like
/// "Arial".
void setSecond(const std::string& file);
/// Pixels of the real window for each design point, so that letters are drawn sharp.
void setPixelScale(float scale);
/// Releases unused fonts and all glyph pictures, which are rendered again when needed.
void clear();
}  // namespace fonts

}  // namespace dov
