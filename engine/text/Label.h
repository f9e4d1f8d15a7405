#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Node.h"

namespace dov {

enum class Align { left, center, right };
enum class VAlign { top, center, bottom };

/// How a text is set. Everything is in design points; a value of 0 for the line height means the font's own.
struct TextStyle {
    std::string font;
    float size = 12;
    Size box;  // 0 means free; text wraps at the width, between any two letters of Japanese
    Align align = Align::center;
    VAlign valign = VAlign::top;
    float lineHeight = 0;
    float spacing = 0;  // added after each letter, may be negative
};

/// A text in an outline font. Its size is exact as soon as a text or style is set, so neighbours can be
/// placed by it in the same breath.
class Label : public Made<Label, Node> {
  public:
    Label();
    bool init(const std::string& text, const TextStyle& style);
    bool init(const std::string& text, const std::string& font, float size);

    const std::string& text() const;
    void setText(const std::string& text);
    const TextStyle& style() const;
    void setStyle(const TextStyle& style);
    float fontSize() const { return style().size; }
    void setFontSize(float size);
    void setBox(Size box);
    void setAlign(Align align, VAlign valign = VAlign::top);
    void setLineHeight(float height);
    void setSpacing(float spacing);
    /// The outline keeps its own colour when the face is tinted.
    void setOutline(Color color, float width);

    int letterCount() const;  // characters, line breaks included
    int lineCount() const;
    /// A stand-in for one letter, by its index in the text: hide, fade, move or scale it. Line breaks and
    /// blanks have none. It is a child of the label until the next text is set.
    Node* letter(int index);

    void draw(Canvas& canvas, const Affine& world, Color shown) override;
    std::string shownText() const override { return text(); }

  protected:
    ~Label() override;

  private:
    struct Layout;
    std::unique_ptr<Layout> layout;
};

/// A text in a bitmap font (.fnt with its picture). It is scaled, not resized.
class BitmapLabel : public Made<BitmapLabel, Node> {
  public:
    BitmapLabel();
    bool init(const std::string& text, const std::string& font, Align align = Align::center);
    const std::string& text() const;
    void setText(const std::string& text);
    void setSpacing(float spacing);
    void setLineHeight(float height);
    int letterCount() const;
    Node* letter(int index);
    void draw(Canvas& canvas, const Affine& world, Color shown) override;
    std::string shownText() const override { return text(); }

  protected:
    ~BitmapLabel() override;

  private:
    struct Layout;
    std::unique_ptr<Layout> layout;
};

namespace fonts {
/// Whether a font has every character of a text.
bool covers(const std::string& font, const std::string& text);
void clear();
}  // namespace fonts

}  // namespace dov
