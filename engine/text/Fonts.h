#pragma once

#include <string>

#include "engine/base/Ref.h"

namespace dov {

class Font;

namespace fonts {

/// Returns the font of a file, and caches it. Any other name, like that of a system font, returns the
/// fallback font.
ref<Font> get(const std::string& name);
/// Sets the fallback font. It supplies the glyphs that others lack, and is used for a system font like
/// "Arial".
void setSecond(const std::string& file);
/// The fallback font. It always exists.
const ref<Font>& second();

/// The full path of a font's file, empty if there is none. fonts/names.txt maps the names that the game uses
/// to the files in the pack.
std::string find(const std::string& name);
/// Whether a font has every character of a text.
bool covers(const std::string& font, const std::string& text);
/// Pixels of the real window for each design point, so that letters are drawn sharp.
void setPixelScale(float scale);
/// Releases unused fonts and all glyph pictures, which are rendered again when needed.
void clear();

}  // namespace fonts
}  // namespace dov
