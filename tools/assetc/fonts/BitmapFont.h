#pragma once

#include <set>
#include <string>
#include <vector>

#include "tools/assetc/core/Sources.h"
#include "tools/assetc/pictures/Image.h"

namespace dov {

class Face;

/// Letters drawn ahead, with a gradient and an outline that a font file can't have.
struct BitmapFont {
    /// Where a letter's picture lies around the pen.
    struct Letter {
        int left = 0, top = 0, advance = 0;
        Size size;
    };

    std::string name, file;
    double size = 32;
    std::set<char32_t> characters;
    std::string top = "#ffffff", bottom = "#ffffff", outline = "#734014";
    double outlineWidth = 0;
    /// Kept free above, below and to the right of a text, for texts that the game puts right at an edge.
    int room = 0;

    /// The list of letters (.fnt) and their picture.
    std::vector<std::string> files(Reader& reader) const;

  private:
    Image draw(const Face& face, char32_t code, const Letter& letter) const;
};

}  // namespace dov
