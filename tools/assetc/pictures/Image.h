#pragma once

#include <cairo.h>

#include <memory>
#include <string>

#include "tools/assetc/pictures/Drawing.h"

namespace dov {

/// A picture in memory, with one pixel per design point.
class Image {
  public:
    explicit Image(Size size);

    Size size() const;
    /// The pixel as premultiplied ARGB.
    uint32_t pixel(int x, int y) const;
    cairo_surface_t* surface() const { return handle.get(); }
    void draw(const Image& other, int x, int y);
    std::string png() const;

  private:
    std::shared_ptr<cairo_surface_t> handle;
};

/// Renders plain SVG. Errors are reported at `place`.
Image renderSvg(const std::string& svg, Size size, const Place& place);

}  // namespace dov
