#include "engine/widget/RenderTarget.h"

#include "engine/base/Log.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/Pictures.h"
#include "engine/io/Files.h"
#include "engine/scene/Director.h"
#include "engine/text/GlyphPages.h"

namespace dov {
namespace {

using Answer = std::function<void(bool, const std::string&)>;

void savePng(const Pixels& pixels, const std::string& file, Answer done) {
    const std::string path = files::writableFolder() + file;
    const bool written = files::write(path, pixels.encodePng());
    if (!written) log::warning("Can't write the picture " + path);
    pictures::forget(path);
    director().post([=, done = std::move(done)] { done(written, path); });
}

/// The null device returns no pixels; the saved picture then has the right size and is transparent.
Pixels sized(int width, int height, std::vector<uint8_t> bytes) {
    bytes.resize(static_cast<size_t>(width) * height * 4);
    return {width, height, std::move(bytes)};
}

}  // namespace

bool RenderTarget::init(int width, int height) {
    if (width <= 0 || height <= 0) return false;
    const Rect all{0, 0, static_cast<float>(width), static_cast<float>(height)};
    result = Picture::create(Texture::create(width, height), all, "");
    return true;
}

void RenderTarget::draw(Node& node) {
    // Glyphs are rendered again with one pixel per point, because those of a small window would be blurred.
    const float windowScale = glyphPages::pixelScale();
    glyphPages::setPixelScale(1);
    Canvas canvas;
    canvas.beginTarget(*result->texture());
    node.visit(canvas, {}, 1);
    pixels = canvas.endTarget();
    glyphPages::setPixelScale(windowScale);
}

void RenderTarget::save(const std::string& file, Answer done) {
    const Texture& texture = *result->texture();
    savePng(sized(texture.width(), texture.height(), pixels), file, std::move(done));
}

void captureScreen(const std::string& file, Answer done) {
    director().post([=, done = std::move(done)] {
        // Drawn again just for this picture, because scripts draw no frames.
        Canvas canvas;
        director().draw(canvas);
        const Size visible = director().visibleSize();
        int width = static_cast<int>(visible.width);
        int height = static_cast<int>(visible.height);
        std::vector<uint8_t> bytes;
        if (GraphicsDevice::get().draws()) bytes = GraphicsDevice::get().readPixels(width, height);
        savePng(sized(width, height, std::move(bytes)), file, done);
    });
}

}  // namespace dov
