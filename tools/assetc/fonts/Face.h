#pragma once

#include <cairo.h>

#include <memory>
#include <string>

struct FT_FaceRec_;
struct FT_LibraryRec_;

namespace dov {

/// A font file, opened to draw glyph outlines at one size.
class Face {
  public:
    Face(const std::string& bytes, double size, const std::string& shownPath);

    bool has(char32_t code) const;
    /// The distance to the next glyph.
    double advance(char32_t code) const;
    /// Adds the glyph's outline to the path, with its baseline starting at (x, y).
    void trace(cairo_t* cairo, char32_t code, double x, double y) const;
    double ascent() const;
    double descent() const;

  private:
    std::unique_ptr<FT_LibraryRec_, void (*)(FT_LibraryRec_*)> library;
    std::unique_ptr<FT_FaceRec_, void (*)(FT_FaceRec_*)> face;
};

}  // namespace dov
