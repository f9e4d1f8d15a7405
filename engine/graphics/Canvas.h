#pragma once

#include <functional>

#include "engine/graphics/GraphicsDevice.h"

namespace dov {

class Texture;
class Picture;

/// The drawing interface for nodes. It skips pictures outside the screen, batches quads of the same texture,
/// and passes the batches to the graphics device.
class Canvas {
  public:
    /// Starts a frame. `area` is the design area in points, of which only `visible` is shown.
    void begin(Size area, Rect visible);
    void end();
    /// Like `begin`, but draws into a texture, which is cleared first.
    void beginTarget(const Texture& texture);
    /// Returns the drawn pixels: premultiplied, rows from the top. Empty if the device draws nothing.
    std::vector<uint8_t> endTarget();

    static uint32_t pack(Color c) {
        const auto mul = [&](uint8_t v) { return uint32_t(v) * c.a / 255; };
        return mul(c.r) | mul(c.g) << 8 | mul(c.b) << 16 | uint32_t(c.a) << 24;
    }

    /// Draws a picture into the box (0, 0, size), transformed by `world`.
    void picture(const Picture& picture, const Affine& world, Size size, Color color,
                 Blend blend = Blend::normal);
    /// Draws a part of a picture into a box. `part` is in pixels of the picture.
    void picturePart(const Picture& picture, const Rect& part, const Affine& world, const Rect& box,
                     Color color, Blend blend = Blend::normal);
    void fill(const Affine& world, const Rect& box, Color color);
    /// Returns four vertices for the caller to fill: the corners in order around the shape, in design points.
    Vertex* quad(const Texture& texture, Blend blend = Blend::normal);

    /// Limits drawing to the rectangle, in design points, until `endClip`. Clips nest.
    void clip(const Rect& world);
    void endClip();
    /// Until `endMask`, limits drawing to the places where `shape` draws with an opacity above `threshold`
    /// or, if `inverted`, to all other places. Masks nest.
    void mask(const std::function<void()>& shape, float threshold, bool inverted);
    void endMask();

    int drawCalls() const { return calls; }

  private:
    void start(Size area, Rect visible);
    void flush();

    std::vector<Vertex> vertices;
    size_t used = 0;
    const Texture* current = nullptr;
    Blend blending = Blend::normal;
    Rect whole;
    Rect view;
    std::vector<Rect> clips;
    int masks = 0;
    int calls = 0;
};

}  // namespace dov
