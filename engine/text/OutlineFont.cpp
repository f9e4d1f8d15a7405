/*
 * Shapes text with HarfBuzz and renders glyphs with FreeType, both from one mapped file. shape()
 * turns characters into glyph numbers, with advances and offsets as fractions of the font size.
 * picture() turns such a number into a picture for one size: drawn, reduced to its rim if an
 * outline is wanted, and put on the shared pages. Pictures are cached per font until those pages
 * are discarded. Without a usable face, shape() yields only the box glyph, which is drawn without
 * font data.
 */
#include "engine/text/OutlineFont.h"

#include <ft2build.h>
#include <hb.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

#include <algorithm>
#include <cmath>

#include "engine/text/GlyphPages.h"

namespace dov {
namespace {

/// Larger glyphs are drawn at this size and stretched.
constexpr float mostPixels = 300;
/// Below this size the strokes of a heavy font leave no room inside and between the letters, so they are
/// drawn thinner, by up to `mostThinning` of the size.
constexpr float thinBelowPixels = 28;
constexpr float mostThinning = 0.06f;
/// The middle of kanji, kana, digits and capitals, above the baseline.
constexpr float middleOfLetters = 0.365f;

FT_Library library() {
    static const FT_Library loaded = [] {
        FT_Library made = nullptr;
        FT_Init_FreeType(&made);
        return made;
    }();
    return loaded;
}

// At 100 pixels without narrowing, the line is 8 wide and the box 70 by 80, beginning 15 right of
// the pen and 75 above the baseline. The minimum of three lines keeps the middle open at small
// sizes.
Coverage drawBox(float pixels, float narrowing) {
    const int line = std::max(1, static_cast<int>(pixels * 0.08f));
    const int width = std::max(3 * line, static_cast<int>(pixels * narrowing * 0.7f));
    const int height = std::max(3 * line, static_cast<int>(pixels * 0.8f));
    Coverage coverage{
        static_cast<int>(pixels * narrowing * 0.15f), static_cast<int>(pixels * 0.75f), width, height, {}};
    for (int y = 0; y < height; ++y) {
        for (int x = 0; x < width; ++x) {
            const int toEdge = std::min({x, y, width - 1 - x, height - 1 - y});
            coverage.alpha.push_back(toEdge < line ? 255 : 0);
        }
    }
    return coverage;
}

// At 14 pixels the share is 0.06 * (1 - 14 / 28) = 0.03, so strokes lose 0.42 pixels across, which
// is 27 in FreeType's units of 1/64 pixel, and 13 along. From 28 pixels up nothing changes.
void thinStrokes(FT_Outline& outline, float pixels) {
    const float share = mostThinning * (1 - pixels / thinBelowPixels);
    if (share <= 0) return;
    const FT_Pos across = std::lround(share * pixels * 64);
    const FT_Pos along = across / 2;  // the horizontal strokes are thinner already
    FT_Outline_EmboldenXY(&outline, -across, -along);
    // Emboldening also shifts the outline by half the strength; this centres it again.
    FT_Outline_Translate(&outline, across / 2, along / 2);
}

Coverage drawGlyph(FT_Face face, unsigned glyph, FT_F26Dot6 width, FT_F26Dot6 height) {
    // Both calls return 0 on success. At 72 dpi a point is a pixel, so the sizes are in 1/64
    // pixel, and a width below the height condenses the glyph.
    if (FT_Set_Char_Size(face, width, height, 72, 72) ||
        FT_Load_Glyph(face, glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP)) {
        return {};
    }
    thinStrokes(face->glyph->outline, static_cast<float>(height) / 64);
    if (FT_Render_Glyph(face->glyph, FT_RENDER_MODE_NORMAL)) return {};
    const FT_Bitmap& bitmap = face->glyph->bitmap;
    Coverage coverage{face->glyph->bitmap_left,
                      face->glyph->bitmap_top,
                      static_cast<int>(bitmap.width),
                      static_cast<int>(bitmap.rows),
                      {}};
    for (int y = 0; y < coverage.height; ++y) {
        // Rows are copied one by one because the pitch, the bytes from row to row, can exceed the
        // width. A blank has no pixels, so its `alpha` stays empty.
        const uint8_t* row = bitmap.buffer + static_cast<ptrdiff_t>(y) * bitmap.pitch;
        coverage.alpha.insert(coverage.alpha.end(), row, row + coverage.width);
    }
    return coverage;
}

}  // namespace

bool OutlineFont::init(const std::string& path) {
    // The file is memory-mapped, so that only the few glyphs in use are read.
    hb_blob_t* const file = hb_blob_create_from_file(path.c_str());
    hb_face_t* const tables = hb_face_create(file, 0);
    shaper = hb_font_create(tables);
    hb_face_destroy(tables);
    unsigned size = 0;
    // FreeType does not copy this memory, so it must stay mapped for as long as the face exists.
    const auto* const data = reinterpret_cast<const FT_Byte*>(hb_blob_get_data(file, &size));
    hb_blob_destroy(file);  // the shaper keeps a reference

    if (FT_New_Memory_Face(library(), data, static_cast<FT_Long>(size), 0, &face)) {
        face = nullptr;
        return true;
    }
    // The metrics below are divided by units_per_EM, so a face without scalable outlines is
    // treated like an unreadable file.
    if (!FT_IS_SCALABLE(face) || face->units_per_EM == 0) {
        FT_Done_Face(face);
        face = nullptr;
        return true;
    }
    // The descender is negative: 880 and -120 of 1000 units give a step of 1 and a rise of 0.5 +
    // 0.365 = 0.865.
    step = float(face->ascender - face->descender) / face->units_per_EM;
    // The font's own ascent includes room for accents, which would leave texts too low on bands and buttons.
    rise = step / 2 + middleOfLetters;
    return true;
}

OutlineFont::~OutlineFont() {
    // The face goes first, since it reads from the file that the shaper keeps mapped.
    if (face) FT_Done_Face(face);
    hb_font_destroy(shaper);
}

bool OutlineFont::has(char32_t character) const { return face && FT_Get_Char_Index(face, character) != 0; }

void OutlineFont::shape(std::u32string_view text, int begin, int end, std::vector<Glyph>& glyphs) {
    if (!face) {
        for (int i = begin; i < end; ++i) glyphs.push_back({this, box, i, 1, {}});
        return;
    }
    static hb_buffer_t* const buffer = hb_buffer_create();
    hb_buffer_clear_contents(buffer);
    // HarfBuzz gets the whole text and a range, so that its clusters are indices into the whole
    // text, as Glyph needs them.
    hb_buffer_add_utf32(buffer, reinterpret_cast<const uint32_t*>(text.data()), static_cast<int>(text.size()),
                        begin, end - begin);
    hb_buffer_guess_segment_properties(buffer);
    // Whatever script was guessed, clusters then rise from left to right. TextNode relies on that
    // order when it places and searches glyphs.
    hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
    // No ligatures: each letter needs its own glyph, so that it can be moved and faded separately.
    static const hb_feature_t features[] = {{HB_TAG('l', 'i', 'g', 'a'), 0, 0, HB_FEATURE_GLOBAL_END},
                                            {HB_TAG('c', 'l', 'i', 'g'), 0, 0, HB_FEATURE_GLOBAL_END}};
    hb_shape(shaper, buffer, features, std::size(features));

    unsigned count = 0;
    const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &count);
    const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, &count);
    const float unit = 1.f / face->units_per_EM;
    for (unsigned i = 0; i < count; ++i) {
        const auto letter = static_cast<int>(infos[i].cluster);
        // After shaping, `codepoint` is a glyph number, and 0 means that the font lacks the
        // character.
        if (infos[i].codepoint == 0) {
            glyphs.push_back({this, box, letter, 1, {}});
        } else {
            glyphs.push_back({this,
                              infos[i].codepoint,
                              letter,
                              places[i].x_advance * unit,
                              {places[i].x_offset * unit, places[i].y_offset * unit}});
        }
    }
}

GlyphPicture OutlineFont::picture(unsigned glyph, float size, float outline, float width) {
    const float pixels = std::min(size * glyphPages::pixelScale(), mostPixels);
    if (!(pixels >= 1)) return {};
    if (generation != glyphPages::generation()) drawn.clear();
    generation = glyphPages::generation();

    // Points per rendered pixel. Size 200 at a pixel scale of 2 would need 400 pixels; it is drawn
    // at 300, and the scale of 0.67 stretches it.
    const float scale = size / pixels;
    const float rim = std::clamp(outline / scale, 0.f, mostPixels / 4);
    const FT_F26Dot6 high = std::lround(pixels * 64);
    const FT_F26Dot6 wide = std::lround(pixels * width * 64);
    // Sizes are in 1/64 pixel and fit their 16 bits: `high` is at most 300 * 64 = 19200 and the
    // rim 75 * 64 = 4800. `wide` fits too, as long as `width` is not above 1.
    const auto key =
        uint64_t(glyph) << 48 | uint64_t(high) << 32 | uint64_t(wide) << 16 | uint64_t(std::lround(rim * 64));
    const auto known = drawn.find(key);
    if (known != drawn.end()) return known->second;

    Coverage coverage = glyph == box ? drawBox(pixels, width) : drawGlyph(face, glyph, wide, high);
    if (rim > 0 && !coverage.alpha.empty()) coverage = coverage.rim(rim);
    // Empty pictures are cached too, so a failed glyph is not tried at each call. add() may
    // discard full pages and so raise the generation; the next call then clears this entry.
    return drawn[key] = glyphPages::add(coverage, scale);
}

}  // namespace dov
