#pragma once

#include <string>

#include "engine/scene/Node.h"

namespace dov {

enum class Align { left, center, right };
enum class VAlign { top, center, bottom };

/// The layout of a text, in design points. A line height of 0 means the font's own; with any other one, the
/// first line still begins at the top of the text.
struct TextStyle {
    std::string font;
    float size = 12;
    Size box{};  // 0 means free; text wraps at the width (see typesetter::breakLines)
    Align align = Align::center;
    VAlign valign = VAlign::top;
    float lineHeight = 0;
    float spacing = 0;  // added after each letter; a negative one condenses the letters
};

/// The base of Label and BitmapLabel. The node's size is correct as soon as a text or style is set, so that
/// other nodes can be placed next to it. It does not include the outlines of the letters.
class TextNode : public Made<TextNode, Node> {
  public:
    const std::string& text() const;
    void setText(const std::string& text);
    const TextStyle& style() const;
    void setStyle(const TextStyle& style);
    void setAlign(Align align) { setAlign(align, style().valign); }
    void setAlign(Align align, VAlign valign);
    void setLineHeight(float height);
    void setSpacing(float spacing);

    int letterCount() const;  // characters, line breaks included
    int lineCount() const;
    /// A proxy node with which one letter can be hidden, faded, tinted, moved or scaled. It is a child of the
    /// label until the next text is set. Line breaks and blanks have no proxy.
    Node* letter(int index);

    void draw(Canvas& canvas, const Affine& world, Color shown) override;
    std::string shownText() const override { return text(); }

  protected:
    TextNode();
    ~TextNode() override;
    void start(const std::string& text, const TextStyle& style);
    void outlineWith(Color color, float width);

  private:
    struct Setting;
    void arrange();
    ref<Setting> setting;
};

}  // namespace dov
