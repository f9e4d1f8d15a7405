/*
 * Turns PNG files into premultiplied pixels and back, keeps count of the memory and the use of
 * textures, and maps pictures onto parts of textures. Each texture adds its size to a shared total
 * in `init` and takes it off again in the destructor. A cut picture holds no texture but asks the
 * picture it came from, so moving that one to another texture moves its cuts too.
 */
#include "engine/graphics/Texture.h"

#include <png.h>

#include <cstring>

#include "engine/base/Log.h"
#include "engine/graphics/Canvas.h"

namespace dov {
namespace {

/// Frees libpng's data, also after an error.
struct PngImage {
    png_image image{};
    // libpng refuses an image without this version, and expects the other fields to be zero.
    PngImage() { image.version = PNG_IMAGE_VERSION; }
    ~PngImage() { png_image_free(&image); }
};

constexpr int largestSide = 8192;

size_t bytesOfAll = 0;
uint64_t uses = 0;

size_t bytesOf(const Texture& texture) { return static_cast<size_t>(texture.width()) * texture.height() * 4; }

}  // namespace

Pixels Pixels::decodePng(const std::string& file) {
    PngImage png;
    if (!png_image_begin_read_from_memory(&png.image, file.data(), file.size())) return {};
    png.image.format = PNG_FORMAT_RGBA;
    // Only the header has been read so far, so a picture that is too large is refused before
    // memory for its pixels is allocated.
    if (png.image.width > largestSide || png.image.height > largestSide) return {};
    Pixels pixels;
    pixels.width = static_cast<int>(png.image.width);
    pixels.height = static_cast<int>(png.image.height);
    pixels.bytes.resize(PNG_IMAGE_SIZE(png.image));
    if (!png_image_finish_read(&png.image, nullptr, pixels.bytes.data(), 0, nullptr)) return {};
    // Premultiplies the colours: 200 with alpha 128 becomes 200 * 128 / 255 = 100.
    for (size_t i = 0; i < pixels.bytes.size(); i += 4) {
        const unsigned alpha = pixels.bytes[i + 3];
        if (alpha == 255) continue;
        for (size_t c = i; c < i + 3; ++c)
            pixels.bytes[c] = static_cast<uint8_t>(pixels.bytes[c] * alpha / 255);
    }
    return pixels;
}

bool Pixels::readPngSize(const std::string& file, int& width, int& height) {
    constexpr size_t headerLength = 24;  // the signature and the first chunk up to both sizes
    if (file.size() < headerLength || std::memcmp(file.data(), "\x89PNG\r\n\x1a\n", 8) != 0) return false;
    const auto number = [&](size_t at) {
        int value = 0;
        // PNG stores numbers with the highest byte first: 0, 0, 1, 0 gives 256. A set top bit
        // makes the result negative, which the last check refuses.
        for (size_t i = at; i < at + 4; ++i) value = value << 8 | static_cast<unsigned char>(file[i]);
        return value;
    };
    width = number(16);
    height = number(20);
    return width > 0 && height > 0 && width <= largestSide && height <= largestSide;
}

std::string Pixels::encodePng() const {
    std::vector<uint8_t> plain = bytes;
    for (size_t i = 0; i < plain.size(); i += 4) {
        const unsigned alpha = plain[i + 3];
        // Alpha 0 would divide by zero, and 255 changes nothing. Otherwise 100 with alpha 128
        // becomes 199: what decoding rounded off is lost.
        if (alpha == 0 || alpha == 255) continue;
        for (size_t c = i; c < i + 3; ++c)
            plain[c] = static_cast<uint8_t>(std::min(255U, plain[c] * 255U / alpha));
    }
    PngImage png;
    png.image.width = static_cast<png_uint_32>(width);
    png.image.height = static_cast<png_uint_32>(height);
    png.image.format = PNG_FORMAT_RGBA;
    png_alloc_size_t length =
        PNG_IMAGE_PNG_SIZE_MAX(png.image);  // asking for the exact size would compress twice
    std::string file(length, '\0');
    if (!png_image_write_to_memory(&png.image, file.data(), &length, 0, plain.data(), 0, nullptr)) return {};
    file.resize(length);
    return file;
}

bool Texture::init(int width, int height, const uint8_t* pixels) {
    columns = width;
    rows = height;
    // Needs `columns` and `rows`, so they are set first.
    bytesOfAll += bytesOf(*this);
    markUsed();
    id = GraphicsDevice::get().makeTexture(width, height, pixels);
    return true;
}

void Texture::write(int x, int y, int width, int height, const uint8_t* pixels) {
    GraphicsDevice::get().writeTexture(id, x, y, width, height, pixels);
}

size_t Texture::totalBytes() { return bytesOfAll; }

void Texture::markUsed() const { used = ++uses; }

Texture::~Texture() {
    bytesOfAll -= bytesOf(*this);
    if (id) GraphicsDevice::get().dropTexture(id);
}

bool Picture::init(ref<Texture> texture, Rect part, std::string file) {
    source = std::move(texture);
    area = part;
    path = std::move(file);
    return source != nullptr;
}

ref<Picture> Picture::cut(const Rect& part) const {
    ref<Picture> piece(new Picture());
    // Set directly, as `init` would fail without a texture. The reference keeps the outer picture
    // alive as long as the piece.
    piece->whole = this;
    piece->area = part;
    piece->path = path;
    return piece;
}

// Adds up the offsets through all levels of cutting: a piece at (10, 5) of a picture at (100, 200)
// lies at (110, 205).
Rect Picture::part() const {
    if (!whole) return area;
    const Rect outer = whole->part();
    return {outer.x + area.x, outer.y + area.y, area.width, area.height};
}

// For a picture that has its own texture; its pieces follow, as they store only their offset in
// it.
void Picture::moveTo(ref<Texture> texture, Rect part) {
    source = std::move(texture);
    area = part;
}

}  // namespace dov
