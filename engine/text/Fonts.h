#pragma once

#include <string>

#include "engine/text/Font.h"

namespace dov::fonts {

/// Returns the font of a file, and caches it. Any other name, like that of a system font, returns the
/// fallback font.
ref<Font> get(const std::string& name);
/// The fallback font, for the characters that another font lacks. It always exists.
const ref<Font>& second();

/// The full path of a font's file, empty if there is none. fonts/names.txt maps the names that the game uses
/// to the files in the pack.
std::string find(const std::string& name);

}  // namespace dov::fonts
