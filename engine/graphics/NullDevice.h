#pragma once

#include "engine/graphics/GraphicsDevice.h"

namespace dov {

/// Draws nothing: for tests, scripts without screenshots, and measuring frames without the driver. Pictures
/// keep their sizes.
class NullDevice : public GraphicsDevice {
  public:
    bool draws() const override { return false; }
    unsigned makeTexture(int, int, const uint8_t*) override { return 0; }
    void writeTexture(unsigned, int, int, int, int, const uint8_t*) override {}
    void dropTexture(unsigned) override {}
    void beginFrame(Size, Rect) override {}
    void drawQuads(unsigned, Blend, const Vertex*, size_t) override {}
    void setClip(const Rect*) override {}
    void setMask(Mask, int, float) override {}
    void beginTarget(unsigned, Size) override {}
    void endTarget() override {}
    std::vector<uint8_t> readPixels(int& width, int& height) override {
        width = height = 0;
        return {};
    }
};

}  // namespace dov
