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

}  // namespace dov
