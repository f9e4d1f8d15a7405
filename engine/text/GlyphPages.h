#pragma once

#include <cstdint>
#include <vector>

#include "engine/text/Font.h"

namespace dov {

/// How much of each pixel a glyph covers, rows from the top. `left` and `top` lead from the pen on the
/// baseline to the upper left corner, up being positive.
struct Coverage {
    int left = 0;
    int top = 0;
    int width = 0;
    int height = 0;
    std::vector<uint8_t> alpha;

    /// A rim of `radius` pixels around the glyph, with round corners. It reaches a little below the glyph's
    /// edge and leaves out its middle, so that the rim does not shine through while both fade.
    Coverage rim(float radius) const;
};

/// The shared textures in which the glyphs of all fonts lie.
namespace glyphPages {
/// `scale` is the size of a pixel in points.
GlyphPicture add(const Coverage& glyph, float scale);
/// Starts over with empty pages. The old ones go when no label shows them any more.
void clear();
/// Goes up whenever the pages are discarded. Whoever caches glyph pictures compares it, and asks for them
/// again when it has changed.
unsigned generation();
/// Pixels of the real window for each point.
void setPixelScale(float scale);
float pixelScale();
}  // namespace glyphPages

}  // namespace dov
