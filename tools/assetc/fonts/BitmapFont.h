#pragma once

#include <set>
#include <string>
#include <vector>

#include "tools/assetc/core/Sources.h"
#include "tools/assetc/pictures/Image.h"

namespace dov {

class Face;

/// A font of pre-rendered glyphs, with a gradient and an outline that a font file can't have.
struct BitmapFont {
    /// The place of a glyph's picture, relative to the pen.
    struct Letter {
        int left = 0, top = 0, advance = 0;
        Size size;
    };

    std::string name, file;
    double size = 32;
    std::set<char32_t> characters;
    std::string top = "#ffffff", bottom = "#ffffff", outline = "#734014";
    double outlineWidth = 0;
    /// Empty space above, below and to the right of a text, because the game puts some texts right at an
    /// edge.
    int room = 0;

    /// The list of glyphs (.fnt) and their picture.
    std::vector<std::string> files(Reader& reader) const;

  private:
    Image draw(const Face& face, char32_t code, const Letter& letter) const;
};

}  // namespace dov
