#pragma once

#include <cstddef>
#include <cstdint>
#include <functional>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"

namespace dov {

class Texture;
class Picture;

struct Vertex {
    float x, y;
    float u, v;
    uint32_t color;  // premultiplied, red first in memory
};

enum class Blend : uint8_t { normal, add };

/// What a node draws on. It gathers triangles of one texture into one batch, leaves out what lies outside the
/// screen, and hands the batches to the graphics device.
class Canvas {
  public:
    /// Starts a picture of an area in design points, of which only a part may be visible.
    void begin(Size area, Rect visible);
    void end();
    /// The same into a texture of that size, which begins clear.
    void beginTarget(const Texture& texture);
    /// Answers what was drawn: premultiplied, rows from the top. Nothing when the device draws nothing.
    std::vector<uint8_t> endTarget();

    static uint32_t pack(Color c) {
        const auto mul = [&](uint8_t v) { return uint32_t(v) * c.a / 255; };
        return mul(c.r) | mul(c.g) << 8 | mul(c.b) << 16 | uint32_t(c.a) << 24;
    }

    /// Whether a rectangle, in the window's space, can be seen at all.
    bool sees(const Rect& world) const { return view.overlaps(world); }
    /// A picture in the box (0, 0, size), seen through `world`.
    void picture(const Picture& picture, const Affine& world, Size size, Color color,
                 Blend blend = Blend::normal);
    /// A part of a picture in a box, for nine-slices, letters and gauges. `part` is in pixels of the picture.
    void picturePart(const Picture& picture, const Rect& part, const Affine& world, const Rect& box,
                     Color color, Blend blend = Blend::normal);
    void fill(const Affine& world, const Rect& box, Color color);
    /// Room for `count` free triangles' vertices, three each, already in window points.
    Vertex* triangles(const Texture& texture, int count, Blend blend = Blend::normal);

    /// The same for shapes of four corners each, in their order around; these share a batch with pictures.
    Vertex* quads(const Texture& texture, int count, Blend blend = Blend::normal);

    /// Only what lies inside the rectangle, in window points, is drawn until `endClip`. Clips nest.
    void clip(const Rect& world);
    void endClip();
    /// Only where `shape` draws more than `threshold` of opacity (or, inverted, where it does not). Masks
    /// nest.
    void mask(const std::function<void()>& shape, float threshold, bool inverted);
    void endMask();

    int drawCalls() const { return calls; }

  private:
    enum class Kind : uint8_t { quads, triangles };
    void start(Size area, Rect visible);
    Vertex* room(const Texture& texture, Blend blend, Kind kind, size_t count);
    void flush();

    std::vector<Vertex> vertices;
    size_t used = 0;
    const Texture* current = nullptr;
    Blend blending = Blend::normal;
    Kind shape = Kind::quads;
    Rect whole;
    Rect view;
    std::vector<Rect> clips;
    int masks = 0;
    int calls = 0;
};

/// The drawing system behind the canvas: OpenGL ES on the phone and the desktop, or one that draws nothing.
class GraphicsDevice {
  public:
    virtual ~GraphicsDevice() = default;
    /// False for the device that draws nothing: pictures then keep only their size.
    virtual bool draws() const = 0;
    virtual unsigned makeTexture(int width, int height, const uint8_t* pixels) = 0;
    virtual void writeTexture(unsigned id, int x, int y, int width, int height, const uint8_t* pixels) = 0;
    virtual void dropTexture(unsigned id) = 0;

    virtual void beginFrame(Size area, Rect visible) = 0;
    virtual void endFrame() = 0;
    virtual void drawTriangles(unsigned texture, Blend blend, const Vertex* vertices, size_t count) = 0;
    /// Quads of four vertices each: lower left, lower right, upper right, upper left.
    virtual void drawQuads(unsigned texture, Blend blend, const Vertex* vertices, size_t count) = 0;
    virtual void setClip(const Rect* world) = 0;
    /// `add` and `cut` draw into the mask, `use` draws where the mask of this level stands.
    enum class Mask { none, add, cut, use };
    virtual void setMask(Mask mode, int level, float threshold) = 0;

    /// Off-screen drawing: everything until `endTarget` lands in the texture.
    virtual void beginTarget(unsigned texture, Size area) = 0;
    virtual void endTarget() = 0;
    /// What the last frame or target shows, premultiplied, rows from the top.
    virtual std::vector<uint8_t> readPixels(int& width, int& height) = 0;

    static GraphicsDevice& get();
    static void set(GraphicsDevice* device);
};

}  // namespace dov
