#pragma once

#include <cstdint>
#include <vector>

#include "engine/text/Font.h"

namespace dov {

/// A rendered glyph: how much of each pixel it covers, rows from the top. `left` and `top` are the position
/// of the upper left corner, relative to the pen on the baseline, with y up.
struct Coverage {
    int left = 0;
    int top = 0;
    int width = 0;
    int height = 0;
    std::vector<uint8_t> alpha;

    /// The glyph's outline: `radius` pixels wide, with round corners. It reaches a little under the glyph's
    /// edge but leaves out the middle, so that it does not shine through a fading glyph.
    Coverage rim(float radius) const;
};

/// The textures that the glyphs of all outline fonts share.
namespace glyphPages {
/// `scale` is the size of a pixel in points.
GlyphPicture add(const Coverage& glyph, float scale);
/// Starts again with empty pages. The old ones are released when no label or font uses them.
void clear();
/// Incremented whenever the pages are discarded. Cached glyph pictures are valid only for the generation they
/// come from.
unsigned generation();
/// Pixels of the real window for each point.
void setPixelScale(float scale);
float pixelScale();
}  // namespace glyphPages

}  // namespace dov
