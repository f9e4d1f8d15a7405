/*
 * Creates labels whose line height is the font's own plus an extra distance.
 */
#include "game/ui/CustomLabel.h"

#include "engine/text/Fonts.h"

namespace dov {

ref<CustomLabel> CustomLabel::createWithTTF(const std::string& text, const std::string& font, float size,
                                            float letterSpacing, float lineSpacing) {
    if (fonts::find(font).empty()) return nullptr;
    TextStyle style{font, size};
    style.align = Align::left;
    style.spacing = letterSpacing;
    ref<CustomLabel> label = create("", style);
    label->setAnchor({0.5f, 0.5f});
    // The label is still empty, so its height stands for one line: 30 with a spacing of 4 gives
    // 34. The real text must follow afterwards.
    label->setLineHeight(label->size().height + lineSpacing);
    label->setText(text);
    return label;
}

}  // namespace dov
