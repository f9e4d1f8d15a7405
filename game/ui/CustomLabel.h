#pragma once

#include "engine/text/Label.h"

namespace dov {

/// A label with custom spacing between letters and lines, aligned in a box around its position.
class CustomLabel : public Made<CustomLabel, Label> {
  public:
    /// Null for a missing font.
    static ref<CustomLabel> createWithTTF(const std::string& text, const std::string& font, float size,
                                          float letterSpacing, float lineSpacing);
    /// Sets the text's box. Without one, the label is as large as its text.
    void setDimensions(int width, int height) {
        setBox({static_cast<float>(width), static_cast<float>(height)});
    }
    void setHorizontalAlignment(Align align) { setAlign(align, style().valign); }
    void setVerticalAlignment(VAlign align) { setAlign(style().align, align); }
};

}  // namespace dov
