#pragma once

#include "engine/text/Label.h"

namespace dov {

/// A text with spaces of its own between letters and between lines, aligned in a box around its place.
class CustomLabel : public Made<CustomLabel, Label> {
  public:
    /// Nothing for a missing font.
    static ref<CustomLabel> createWithTTF(const std::string& text, const std::string& font, float size,
                                          float letterSpacing, float lineSpacing);
    /// Without a box the text takes the room that it needs.
    void setDimensions(int width, int height) {
        setBox({static_cast<float>(width), static_cast<float>(height)});
    }
    void setHorizontalAlignment(Align align) { setAlign(align, style().valign); }
    void setVerticalAlignment(VAlign align) { setAlign(style().align, align); }
};

}  // namespace dov
