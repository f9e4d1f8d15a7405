#pragma once

#include <cairo.h>

#include <memory>
#include <string>

#include "tools/assetc/pictures/Drawing.h"

namespace dov {

/// A picture in memory, one pixel to a design point.
class Image {
  public:
    explicit Image(Size size);

    Size size() const;
    /// Red, green, blue and opacity in one number, colours multiplied by the opacity.
    uint32_t pixel(int x, int y) const;
    cairo_surface_t* surface() const { return handle.get(); }
    void draw(const Image& other, int x, int y);
    std::string png() const;

  private:
    std::shared_ptr<cairo_surface_t> handle;
};

/// Draws plain SVG. The place is where a drawing that can't be read is reported.
Image renderSvg(const std::string& svg, Size size, const Place& place);

}  // namespace dov
