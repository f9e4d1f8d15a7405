/*
 * Builds the style of each kind of text node, and applies a new size or box as a whole changed
 * style through setStyle(), which lays the text out again.
 */
#include "engine/text/Label.h"

#include "engine/text/BitmapFont.h"
#include "engine/text/BitmapLabel.h"
#include "engine/text/Fonts.h"

namespace dov {

bool Label::init(const std::string& text, const TextStyle& style) {
    start(text, style);
    return true;
}

bool Label::init(const std::string& text, const std::string& font, float size) {
    return init(text, {.font = font, .size = size});
}

void Label::setFontSize(float size) {
    TextStyle changed = style();
    changed.size = size;
    setStyle(changed);
}

void Label::setBox(Size box) {
    TextStyle changed = style();
    changed.box = box;
    setStyle(changed);
}

bool BitmapLabel::init(const std::string& text, const std::string& font, Align align) {
    const ref<Font> letters = fonts::get(font);
    const auto* bitmap = dynamic_cast<const BitmapFont*>(letters.get());
    // A bitmap font sets the text at its own size; a name that yields another kind of font gets
    // 24.
    start(text, {.font = font, .size = bitmap ? bitmap->size() : 24, .align = align});
    return true;
}

}  // namespace dov
