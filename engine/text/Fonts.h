#pragma once

#include <string>

#include "engine/text/Font.h"

namespace dov::fonts {

/// The font of a file, read once. A name that is no file, like that of a system font, stands for the second
/// font.
ref<Font> get(const std::string& name);
/// The fallback font, for the characters that another font lacks. It always exists.
const ref<Font>& second();

/// The full path of a font's file, empty when there is none. Fonts keep their own file names in the pack, and
/// its table fonts/names.txt leads there from the names that the game asks for.
std::string find(const std::string& name);

}  // namespace dov::fonts
