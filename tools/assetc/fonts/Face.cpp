/*
 * Opens a font from memory with FreeType and adds its glyph outlines to cairo paths. The
 * constructor sets the size once; `trace` then loads a glyph and lets FreeType walk its outline
 * through the callbacks, which find the cairo context and origin in a `Pen`. `advance` and `trace`
 * load into the face's one glyph slot, so each load replaces the glyph before it, and a `Face`
 * can't serve two threads at once.
 */
#include "tools/assetc/fonts/Face.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

#include "tools/assetc/core/Report.h"

namespace dov {

namespace {

// FreeType measures in 1/64 of a pixel: 96 units are 1.5 pixels.
constexpr double one = 64;

/// Draws an outline with its origin at (x, y). The y axis points up in font files and down in pictures.
struct Pen {
    cairo_t* cairo;
    double x, y;

    double across(const FT_Vector* point) const { return x + static_cast<double>(point->x) / one; }
    double down(const FT_Vector* point) const { return y - static_cast<double>(point->y) / one; }
};

int moveTo(const FT_Vector* to, void* user) {
    const Pen& pen = *static_cast<Pen*>(user);
    // FreeType doesn't report the end of a contour, so the start of the next one closes it. Before
    // the first contour there is no current point, and the call does nothing.
    cairo_close_path(pen.cairo);
    cairo_move_to(pen.cairo, pen.across(to), pen.down(to));
    return 0;
}

int lineTo(const FT_Vector* to, void* user) {
    const Pen& pen = *static_cast<Pen*>(user);
    cairo_line_to(pen.cairo, pen.across(to), pen.down(to));
    return 0;
}

int conicTo(const FT_Vector* control, const FT_Vector* to, void* user) {
    const Pen& pen = *static_cast<Pen*>(user);
    double x = 0, y = 0;
    cairo_get_current_point(pen.cairo, &x, &y);
    const double controlX = pen.across(control), controlY = pen.down(control);
    const double toX = pen.across(to), toY = pen.down(to);
    // Cairo only knows cubic curves. The same curve has its control points two thirds of the way
    // from each end to the quadratic one: from 0 to 6 with control 3, they are 2 and 4.
    cairo_curve_to(pen.cairo, x + (controlX - x) * 2 / 3, y + (controlY - y) * 2 / 3,
                   toX + (controlX - toX) * 2 / 3, toY + (controlY - toY) * 2 / 3, toX, toY);
    return 0;
}

int cubicTo(const FT_Vector* first, const FT_Vector* second, const FT_Vector* to, void* user) {
    const Pen& pen = *static_cast<Pen*>(user);
    cairo_curve_to(pen.cairo, pen.across(first), pen.down(first), pen.across(second), pen.down(second),
                   pen.across(to), pen.down(to));
    return 0;
}

// The zeros are shift and delta, which leave the coordinates as they are.
constexpr FT_Outline_Funcs toPath = {moveTo, lineTo, conicTo, cubicTo, 0, 0};

}  // namespace

// FreeType doesn't copy the bytes, so they have to outlive the face. The face also has to be
// closed before its library, which the order of the members ensures.
Face::Face(const std::string& bytes, double size, const std::string& shownPath)
    : library(nullptr, [](FT_LibraryRec_* opened) { FT_Done_FreeType(opened); }),
      face(nullptr, [](FT_FaceRec_* opened) { FT_Done_Face(opened); }) {
    FT_Library openedLibrary = nullptr;
    if (FT_Init_FreeType(&openedLibrary)) throw Fault({shownPath}, "can't start FreeType");
    // Owned from here on, so the library is closed if the font turns out to be invalid.
    library.reset(openedLibrary);
    FT_Face openedFace = nullptr;
    const auto* data = reinterpret_cast<const FT_Byte*>(bytes.data());
    if (FT_New_Memory_Face(openedLibrary, data, static_cast<FT_Long>(bytes.size()), 0, &openedFace))
        throw Fault({shownPath}, "is not a valid font");
    face.reset(openedFace);
    // At 72 dpi a point is a pixel, so `size` is in pixels.
    FT_Set_Char_Size(openedFace, 0, static_cast<FT_F26Dot6>(size * one), 72, 72);
}

// Index 0 stands for a missing glyph.
bool Face::has(char32_t code) const { return FT_Get_Char_Index(face.get(), code) != 0; }

double Face::advance(char32_t code) const {
    FT_Load_Char(face.get(), code, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP);
    return static_cast<double>(face->glyph->advance.x) / one;
}

void Face::trace(cairo_t* cairo, char32_t code, double x, double y) const {
    // An embedded bitmap would have no outline to trace. If loading fails, the path stays
    // unchanged.
    if (FT_Load_Char(face.get(), code, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP)) return;
    Pen pen{cairo, x, y};
    FT_Outline_Decompose(&face->glyph->outline, &toPath, &pen);
    // Closes the last contour, which no `moveTo` follows.
    cairo_close_path(cairo);
}

double Face::ascent() const { return static_cast<double>(face->size->metrics.ascender) / one; }
// FreeType's descender is negative below the baseline; the result is positive.
double Face::descent() const { return static_cast<double>(-face->size->metrics.descender) / one; }

}  // namespace dov
