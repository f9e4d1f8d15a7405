/*
 * Turns pictures, fills and clips into quads and collects them in one vertex buffer. A batch goes
 * to the graphics device when the texture or blend mode changes, when the buffer is full, or
 * before the clip, mask or target changes, because queued quads must be drawn under the state they
 * were added in. `view` is both the clip rectangle and the limit for skipping pictures. `clip` and
 * `endClip`, like `mask` and `endMask`, must be called in pairs.
 */
#include "engine/graphics/Canvas.h"

#include <algorithm>

#include "engine/graphics/PictureLoading.h"
#include "engine/graphics/Pictures.h"

namespace dov {
namespace {

GraphicsDevice* activeDevice = nullptr;
// Indices run from 0 to 65535, which is enough for 16384 quads of four vertices.
constexpr size_t mostVertices = 65536;  // the limit of 16-bit indices

// The overlap of two rectangles. If they don't touch, its width or height is 0, never negative.
Rect common(const Rect& a, const Rect& b) {
    const float x = std::max(a.x, b.x);
    const float y = std::max(a.y, b.y);
    return {x, y, std::max(0.f, std::min(a.right(), b.right()) - x),
            std::max(0.f, std::min(a.top(), b.top()) - y)};
}

}  // namespace

// A device must have been set before the first call.
GraphicsDevice& GraphicsDevice::get() { return *activeDevice; }
void GraphicsDevice::set(GraphicsDevice* device) { activeDevice = device; }

void Canvas::start(Size area, Rect visible) {
    // The buffer gets its full size once and never grows, so the pointers that `quad` returns are
    // not moved by later quads.
    if (vertices.empty()) vertices.resize(mostVertices);
    whole = {{0, 0}, area};
    view = visible;
    used = 0;
    calls = 0;
    // Without a current texture, the first quad starts a new batch and so marks its texture as
    // used in this frame too.
    current = nullptr;
}

void Canvas::begin(Size area, Rect visible) {
    start(area, visible);
    GraphicsDevice::get().beginFrame(area, visible);
}

void Canvas::beginTarget(const Texture& texture) {
    const Size area{static_cast<float>(texture.width()), static_cast<float>(texture.height())};
    start(area, {{0, 0}, area});
    GraphicsDevice::get().beginTarget(texture.handle(), area);
}

std::vector<uint8_t> Canvas::endTarget() {
    // The pending quads have to be in the target before its pixels are read, and the pixels have
    // to be read before the target is closed.
    flush();
    int width = 0;
    int height = 0;
    std::vector<uint8_t> pixels = GraphicsDevice::get().readPixels(width, height);
    GraphicsDevice::get().endTarget();
    return pixels;
}

void Canvas::end() { flush(); }

void Canvas::flush() {
    // Also covers the time before the first quad, when `current` is null.
    if (used == 0) return;
    GraphicsDevice::get().drawQuads(current->handle(), blending, vertices.data(), used);
    ++calls;
    used = 0;
}

Vertex* Canvas::quad(const Texture& texture, Blend blend) {
    if (&texture != current || blend != blending || used == mostVertices) {
        // Flushing comes first, because it draws the old batch with the old texture and blend
        // mode.
        flush();
        current = &texture;
        texture.markUsed();
        blending = blend;
    }
    // The caller has to fill these corners before anything else flushes, as they already count as
    // used.
    Vertex* const corners = &vertices[used];
    used += 4;
    return corners;
}

void Canvas::picture(const Picture& picture, const Affine& world, Size size, Color color, Blend blend) {
    picturePart(picture, {0, 0, picture.size().width, picture.size().height}, world, {{0, 0}, size}, color,
                blend);
}

void Canvas::picturePart(const Picture& picture, const Rect& part, const Affine& world, const Rect& box,
                         Color color, Blend blend) {
    // The two edges of the box as vectors. One transformed corner plus these gives the other
    // three, also for rotated or skewed boxes.
    const Vec2 across{world.a * box.width, world.b * box.width};
    const Vec2 up{world.c * box.height, world.d * box.height};
    const Vec2 corner = world * Vec2{box.x, box.y};
    const Vec2 opposite = corner + across + up;
    const Vec2 right = corner + across;
    const Vec2 top = corner + up;
    // Compares the bounds of the four corners with the view. A rotated picture may pass although
    // none of it shows, but a visible one is never skipped.
    const auto [left, rightmost] = std::minmax({corner.x, right.x, top.x, opposite.x});
    const auto [bottom, topmost] = std::minmax({corner.y, right.y, top.y, opposite.y});
    if (rightmost < view.x || left > view.right() || topmost < view.y || bottom > view.top()) return;

    // Comes after the visibility test, so pictures outside the view don't have their loading
    // finished here. One that is still loading afterwards is left out.
    if (pictures::isLoading(picture)) {
        pictures::finishLoading(picture.file());
        if (pictures::isLoading(picture)) return;
    }
    const Texture& texture = *picture.texture();
    const float columns = 1 / static_cast<float>(texture.width());
    const float rows = 1 / static_cast<float>(texture.height());
    const Rect area = picture.part();
    // Adds the picture's place in its texture and scales to 0..1. If the picture starts at column
    // 100 of a texture 200 wide, its columns 0 to 50 give u from 0.5 to 0.75.
    const float u1 = (area.x + part.x) * columns;
    const float u2 = (area.x + part.right()) * columns;
    const float v1 = (area.y + part.y) * rows;  // texture rows count from the top
    const float v2 = (area.y + part.top()) * rows;
    const uint32_t tint = pack(color);
    Vertex* const v = quad(texture, blend);
    v[0] = {corner.x, corner.y, u1, v2, tint};
    v[1] = {right.x, right.y, u2, v2, tint};
    v[2] = {opposite.x, opposite.y, u2, v1, tint};
    v[3] = {top.x, top.y, u1, v1, tint};
}

void Canvas::fill(const Affine& world, const Rect& box, Color color) {
    const Picture& white = *pictures::white();
    picturePart(white, {0, 0, white.size().width, white.size().height}, world, box, color);
}

void Canvas::clip(const Rect& world) {
    // Quads queued so far belong to the old clip.
    flush();
    clips.push_back(view);
    view = common(view, world);
    GraphicsDevice::get().setClip(&view);
}

void Canvas::endClip() {
    flush();
    view = clips.back();
    clips.pop_back();
    // After the outermost clip the device gets null, which turns clipping off instead of limiting
    // it to the view.
    GraphicsDevice::get().setClip(clips.empty() ? nullptr : &view);
}

// The stencil holds, for each pixel, the number of nested masks that let it through. The first
// mask raises 0 to 1 where the shape is, and a second raises only 1 to 2, so drawing is limited to
// where both apply. An inverted mask first raises the whole area and then lowers the shape again.
void Canvas::mask(const std::function<void()>& drawShape, float threshold, bool inverted) {
    flush();
    GraphicsDevice& device = GraphicsDevice::get();
    ++masks;
    if (inverted) {
        device.setMask(GraphicsDevice::Mask::add, masks, 0);
        fill({}, whole, colors::white);
        flush();
    }
    device.setMask(inverted ? GraphicsDevice::Mask::cut : GraphicsDevice::Mask::add, masks, threshold);
    drawShape();
    flush();
    device.setMask(GraphicsDevice::Mask::use, masks, 0);
}

void Canvas::endMask() {
    flush();
    GraphicsDevice& device = GraphicsDevice::get();
    // Lowers the pixels at this level by one, which restores the outer mask: after the inner of
    // two masks, 2 becomes 1 again.
    device.setMask(GraphicsDevice::Mask::cut, masks, 0);
    fill({}, whole, colors::white);
    flush();
    --masks;
    device.setMask(masks > 0 ? GraphicsDevice::Mask::use : GraphicsDevice::Mask::none, masks, 0);
}

}  // namespace dov
