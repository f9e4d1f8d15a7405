/*
 * Turns a set of characters into one picture of pre-rendered glyphs and a text list that says
 * where each one lies. `files` opens the face, then measures and draws one character after
 * another, and packs the drawings into a frame sheet. Measurements and frames are paired by index
 * when the list is written, so both have to stay in the same order.
 */
#include "tools/assetc/fonts/BitmapFont.h"

#include <glib.h>

#include <cmath>

#include "tools/assetc/fonts/Face.h"
#include "tools/assetc/pictures/FrameSheet.h"

namespace dov {

namespace {

void setColour(cairo_pattern_t* pattern, double offset, const std::string& colour) {
    // Expects "#rrggbb": "#ffe9b0" gives 255, 233 and 176, each divided by 255.
    const auto part = [&](int i) { return std::stoi(colour.substr(1 + 2 * i, 2), nullptr, 16) / 255.0; };
    cairo_pattern_add_color_stop_rgb(pattern, offset, part(0), part(1), part(2));
}

std::string utf8(char32_t code) {
    // The function writes up to six bytes and no terminator, so the zeroed seventh byte ends the
    // string.
    char text[7] = {};
    g_unichar_to_utf8(code, text);
    return text;
}

/// Measures the glyph with its outline, relative to the pen on the baseline.
BitmapFont::Letter measure(const Face& face, char32_t code, double outlineWidth) {
    // Path extents don't depend on the surface's size, so a single pixel is enough to measure on.
    const Image scratch({1, 1});
    cairo_t* cairo = cairo_create(scratch.surface());
    face.trace(cairo, code, 0, 0);
    double left = 0, top = 0, right = 0, bottom = 0;
    cairo_path_extents(cairo, &left, &top, &right, &bottom);
    cairo_destroy(cairo);
    // One pixel more than the outline leaves room for soft edges. With an outline of 4, a left
    // side at 1.3 becomes floor(-3.7) = -4.
    const double edge = outlineWidth + 1;
    BitmapFont::Letter letter;
    letter.left = static_cast<int>(std::floor(left - edge));
    letter.top = static_cast<int>(std::floor(top - edge));
    letter.size = {static_cast<int>(std::ceil(right + edge)) - letter.left,
                   static_cast<int>(std::ceil(bottom + edge)) - letter.top};
    letter.advance = static_cast<int>(std::lround(face.advance(code) + outlineWidth));
    return letter;
}

}  // namespace

Image BitmapFont::draw(const Face& face, char32_t code, const Letter& letter) const {
    Image image(letter.size);
    cairo_t* cairo = cairo_create(image.surface());
    // Moves the pen so that the measured box starts at (0, 0); the letter has to come from
    // `measure` with the same outline width.
    face.trace(cairo, code, -letter.left, -letter.top);
    const auto paint = [&](const std::string& from, const std::string& to, auto fill) {
        // The gradient is tied to the baseline and not to the glyph's box, so all glyphs have the
        // same colour at the same height. With size 32 and top -28 it runs from y = 4 to y = 28.
        cairo_pattern_t* gradient = cairo_pattern_create_linear(0, -letter.top - 0.75 * size, 0, -letter.top);
        setColour(gradient, 0, from);
        setColour(gradient, 1, to);
        cairo_set_source(cairo, gradient);
        fill(cairo);
        cairo_pattern_destroy(gradient);
    };
    // A stroke is centred on the contour, so half of this width lies outside.
    cairo_set_line_width(cairo, 2 * outlineWidth);
    cairo_set_line_join(cairo, CAIRO_LINE_JOIN_ROUND);
    // The outline comes first because the fill then covers its inner half. The stroke has to
    // preserve the path, or nothing would be left to fill.
    if (outlineWidth > 0) paint(outline, outline, cairo_stroke_preserve);
    paint(top, bottom, cairo_fill);
    cairo_destroy(cairo);
    return image;
}

std::vector<std::string> BitmapFont::files(Reader& reader) const {
    const Face face(reader.read(file), size, reader.shown(file));
    const int base = room + static_cast<int>(std::ceil(face.ascent()));
    const int lineHeight = base + static_cast<int>(std::ceil(face.descent())) + room;

    std::vector<Letter> letters;
    std::vector<FrameSheet::Frame> frames;
    for (const char32_t code : characters) {
        if (!face.has(code)) throw Fault({}, reader.shown(file) + " has no glyph for " + utf8(code));
        const Letter letter = measure(face, code, outlineWidth);
        letters.push_back(letter);
        frames.push_back({std::to_string(code), draw(face, code, letter)});
    }

    const FrameSheet sheet(std::move(frames));
    std::string list = "font size=" + std::to_string(std::lround(size)) + " base=" + std::to_string(base) +
                       " line=" + std::to_string(lineHeight) + "\npage file=" + name + ".png\n";
    for (size_t i = 0; i < letters.size(); i++) {
        const FrameSheet::Frame& frame = sheet.frames()[i];
        const Size box = frame.image.size();
        // `dy` counts from the top of the line instead of the baseline: base 34 and top -28 give
        // 6.
        list += "char id=" + frame.name + " x=" + std::to_string(frame.x) + " y=" + std::to_string(frame.y) +
                " width=" + std::to_string(box.width) + " height=" + std::to_string(box.height) +
                " dx=" + std::to_string(letters[i].left - room) +
                " dy=" + std::to_string(base + letters[i].top) +
                " advance=" + std::to_string(letters[i].advance) + "\n";
    }
    // The order matches the paths that `planFonts` gives the task: first .fnt, then .png.
    return {list, sheet.png()};
}

}  // namespace dov
