/*
 * Keeps pictures as cairo surfaces and fills them by rendering SVG with librsvg. The surfaces can
 * then be combined, read pixel by pixel or encoded as PNG in memory.
 */
#include "tools/assetc/pictures/Image.h"

#include <librsvg/rsvg.h>

namespace dov {

// The surface is reference counted, so copies of an Image share their pixels: drawing into one
// copy changes them all.
Image::Image(Size size)
    : handle(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, size.width, size.height),
             cairo_surface_destroy) {}

Size Image::size() const {
    return {cairo_image_surface_get_width(surface()), cairo_image_surface_get_height(surface())};
}

uint32_t Image::pixel(int x, int y) const {
    // The stride is in bytes and may exceed four times the width, so the row is found by bytes
    // before it is read as 32-bit pixels.
    const unsigned char* row = cairo_image_surface_get_data(surface()) +
                               static_cast<ptrdiff_t>(y) * cairo_image_surface_get_stride(surface());
    return reinterpret_cast<const uint32_t*>(row)[x];
}

void Image::draw(const Image& other, int x, int y) {
    cairo_t* cairo = cairo_create(surface());
    cairo_set_source_surface(cairo, other.surface(), x, y);
    cairo_paint(cairo);
    cairo_destroy(cairo);
}

std::string Image::png() const {
    std::string bytes;
    // Cairo delivers the PNG in pieces, which are appended in turn.
    const auto append = [](void* target, const unsigned char* data, unsigned length) {
        static_cast<std::string*>(target)->append(reinterpret_cast<const char*>(data), length);
        return CAIRO_STATUS_SUCCESS;
    };
    cairo_surface_write_to_png_stream(surface(), append, &bytes);
    return bytes;
}

Image renderSvg(const std::string& svg, Size size, const Place& place) {
    GError* wrong = nullptr;
    // Copies the message before freeing the GLib error, and copes with a failure that set none.
    const auto fault = [&] {
        const std::string message = wrong ? wrong->message : "can't be drawn";
        g_clear_error(&wrong);
        return Fault(place, message);
    };
    // The stream doesn't copy the text, so `svg` must stay alive until the synchronous parse below
    // has finished.
    GInputStream* stream =
        g_memory_input_stream_new_from_data(svg.data(), static_cast<gssize>(svg.size()), nullptr);
    RsvgHandle* handle =
        rsvg_handle_new_from_stream_sync(stream, nullptr, RSVG_HANDLE_FLAG_UNLIMITED, nullptr, &wrong);
    g_object_unref(stream);
    if (!handle) throw fault();
    Image image(size);
    cairo_t* cairo = cairo_create(image.surface());
    const RsvgRectangle all{0, 0, static_cast<double>(size.width), static_cast<double>(size.height)};
    const bool isDrawn = rsvg_handle_render_document(handle, cairo, &all, &wrong);
    // Both objects are raw pointers, so they are released before the result is checked and a fault
    // may be thrown.
    cairo_destroy(cairo);
    g_object_unref(handle);
    if (!isDrawn) throw fault();
    return image;
}

}  // namespace dov
