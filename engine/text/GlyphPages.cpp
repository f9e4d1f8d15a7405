#include "engine/text/GlyphPages.h"

#include <algorithm>
#include <cmath>

namespace dov {

Coverage Coverage::rim(float radius) const {
    const int reach = static_cast<int>(std::ceil(radius + 0.5f));
    const int side = 2 * reach + 1;
    std::vector<float> distances;
    for (int y = -reach; y <= reach; ++y) {
        for (int x = -reach; x <= reach; ++x) distances.push_back(std::hypot(float(x), float(y)) + 0.5f);
    }
    const auto isMiddle = [&](int x, int y) {
        if (x < 1 || y < 1 || x > width - 2 || y > height - 2) return false;
        int sum = 0;
        for (int i = -1; i <= 1; ++i) {
            for (int j = -1; j <= 1; ++j) sum += alpha[(y + j) * width + x + i];
        }
        return sum == 9 * 255;
    };

    // The distance of each pixel to the glyph's edge, which runs through the pixels that are half covered.
    Coverage out{left - reach, top + reach, width + 2 * reach, height + 2 * reach, {}};
    const auto stride = static_cast<size_t>(out.width);
    std::vector<float> nearest(stride * out.height, 1e9f);
    std::vector<size_t> middle;
    for (int y = 0; y < height; ++y) {
        for (int x = 0; x < width; ++x) {
            const float covered = alpha[y * width + x] / 255.f;
            if (covered == 0) continue;
            if (isMiddle(x, y)) {
                middle.push_back((y + reach) * stride + x + reach);
                continue;
            }
            const float* distance = distances.data();
            for (int j = 0; j < side; ++j, distance += side) {
                float* const row = &nearest[(y + j) * stride + x];
                for (int i = 0; i < side; ++i) row[i] = std::min(row[i], distance[i] - covered);
            }
        }
    }
    out.alpha.reserve(nearest.size());
    for (const float distance : nearest) {
        out.alpha.push_back(
            static_cast<uint8_t>(std::lround(std::clamp(radius + 0.5f - distance, 0.f, 1.f) * 255)));
    }
    for (const size_t pixel : middle) out.alpha[pixel] = 0;
    return out;
}

namespace glyphPages {
namespace {

constexpr int side = 1024;
constexpr int mostPages = 12;

/// New glyphs are placed in rows on the newest page.
struct Pages {
    ref<Picture> page;
    int count = 0;
    int x = 0, y = 0, rowHeight = 0;
};
unsigned currentGeneration = 1;
float scaleNow = 1;

Pages& pages() {
    static Pages& all = *new Pages();  // never destroyed: the device may be gone before the textures
    return all;
}

void startPage(Pages& p) {
    if (p.count >= mostPages) clear();
    p.page = Picture::create(Texture::create(side, side), Rect(0, 0, side, side), "");
    ++p.count;
    p.x = p.y = p.rowHeight = 0;
}

}  // namespace

GlyphPicture add(const Coverage& glyph, float scale) {
    // A transparent border separates the glyph from its neighbours, and keeps its edges smooth when it is
    // rotated or scaled.
    const int width = glyph.width + 2;
    const int height = glyph.height + 2;
    if (glyph.alpha.empty() || width > side || height > side) return {};
    Pages& p = pages();
    if (p.x + width > side) {
        p.x = 0;
        p.y += p.rowHeight;
        p.rowHeight = 0;
    }
    if (!p.page || p.y + height > side) startPage(p);

    const auto stride = static_cast<size_t>(width);
    std::vector<uint8_t> pixels(stride * height * 4);
    for (int y = 0; y < glyph.height; ++y) {
        for (int x = 0; x < glyph.width; ++x) {
            std::fill_n(&pixels[((y + 1) * stride + x + 1) * 4], 4, glyph.alpha[y * glyph.width + x]);
        }
    }
    p.page->texture()->write(p.x, p.y, width, height, pixels.data());
    // The part ends in the middle of the border, so nothing beyond the border is blended in.
    const Rect part(p.x + 0.5f, p.y + 0.5f, glyph.width + 1, glyph.height + 1);
    const Rect box((glyph.left - 0.5f) * scale, (glyph.top - glyph.height - 0.5f) * scale, part.width * scale,
                   part.height * scale);
    p.x += width;
    p.rowHeight = std::max(p.rowHeight, height);
    return {p.page, part, box};
}

void clear() {
    pages() = {};
    ++currentGeneration;
}

unsigned generation() { return currentGeneration; }

void setPixelScale(float scale) {
    if (scale == scaleNow || !(scale > 0)) return;
    scaleNow = scale;
    clear();
}

float pixelScale() { return scaleNow; }

}  // namespace glyphPages
}  // namespace dov
