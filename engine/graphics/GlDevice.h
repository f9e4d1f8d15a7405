#pragma once

#include "engine/graphics/GraphicsDevice.h"

namespace dov {

/// Draws with OpenGL ES 2 into the context that is current when this object is created. Masks need a context
/// with 8 stencil bits; without them, the constructor logs an error.
class GlDevice final : public GraphicsDevice {
  public:
    GlDevice();
    ~GlDevice() override;

    /// Sets the area of the window that shows the game, in pixels from the lower left corner.
    void setViewport(int x, int y, int width, int height);
    /// Draws a black frame with an invisible quad during start-up, because drivers prepare shaders and
    /// buffers only on first use.
    void warmUp();
    /// Flushes the drawing commands to the driver without waiting for them.
    void submit();

    bool draws() const override { return true; }
    unsigned makeTexture(int width, int height, const uint8_t* pixels) override;
    void writeTexture(unsigned id, int x, int y, int width, int height, const uint8_t* pixels) override;
    void dropTexture(unsigned id) override;
    void beginFrame(Size area, Rect visible) override;
    void drawQuads(unsigned texture, Blend blend, const Vertex* vertices, size_t count) override;
    void setClip(const Rect* world) override;
    void setMask(Mask mode, int level, float threshold) override;
    void beginTarget(unsigned texture, Size area) override;
    void endTarget() override;
    std::vector<uint8_t> readPixels(int& width, int& height) override;

  private:
    struct Viewport {
        int x = 0, y = 0, width = 0, height = 0;
    };
    struct Program {
        explicit Program(const char* fragmentSource);
        unsigned id;
        int projection;
    };
    void use(const Program& program) const;
    void apply(const Viewport& port, const Rect& shown);

    const Program pictures;
    const Program masks;
    const int threshold;
    unsigned vertexBuffer = 0;
    unsigned indexBuffer = 0;
    Viewport window;
    Viewport active;
    Rect visible;
    Rect windowVisible;
    unsigned target = 0;
    unsigned targetStencil = 0;
};

}  // namespace dov
