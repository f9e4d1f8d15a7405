#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

#include "engine/base/Geometry.h"

namespace dov {

struct Vertex {
    float x, y;
    float u, v;
    uint32_t color;  // premultiplied, red first in memory
};

enum class Blend : uint8_t { normal, add };

/// The rendering backend of the canvas: OpenGL ES, or a null device that draws nothing.
class GraphicsDevice {
  public:
    virtual ~GraphicsDevice() = default;
    /// False for the null device: pictures then have a size but no pixels.
    virtual bool draws() const = 0;
    virtual unsigned makeTexture(int width, int height, const uint8_t* pixels) = 0;
    virtual void writeTexture(unsigned id, int x, int y, int width, int height, const uint8_t* pixels) = 0;
    virtual void dropTexture(unsigned id) = 0;

    virtual void beginFrame(Size area, Rect visible) = 0;
    /// Each quad has four vertices, in order around the shape.
    virtual void drawQuads(unsigned texture, Blend blend, const Vertex* vertices, size_t count) = 0;
    virtual void setClip(const Rect* world) = 0;
    /// `add` extends the mask by what is drawn, `cut` removes it from the mask. `use` draws only inside the
    /// mask of the given nesting level.
    enum class Mask { none, add, cut, use };
    virtual void setMask(Mask mode, int level, float threshold) = 0;

    /// Off-screen drawing: everything until `endTarget` is drawn into the texture.
    virtual void beginTarget(unsigned texture, Size area) = 0;
    virtual void endTarget() = 0;
    /// The pixels of the last frame or target, premultiplied, rows from the top.
    virtual std::vector<uint8_t> readPixels(int& width, int& height) = 0;

    static GraphicsDevice& get();
    static void set(GraphicsDevice* device);
};

}  // namespace dov
