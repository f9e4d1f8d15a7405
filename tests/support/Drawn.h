#pragma once

#include <vector>

#include "engine/graphics/NullDevice.h"
#include "engine/scene/Node.h"

namespace dov {

/// A picture or letter as it reaches the window.
struct DrawnQuad {
    Rect box;  // from the picture's lower left corner to its upper right one, so a mirrored one is negative
    uint32_t color;
};

/// What a node and everything below it draws, in order.
inline std::vector<DrawnQuad> drawn(Node& node) {
    class Recorder : public NullDevice {
      public:
        bool draws() const override { return true; }
        unsigned makeTexture(int, int, const uint8_t*) override { return 1; }
        void drawQuads(unsigned, Blend, const Vertex* v, size_t count) override {
            for (size_t i = 0; i < count; i += 4)
                quads.push_back({{v[i].x, v[i].y, v[i + 2].x - v[i].x, v[i + 2].y - v[i].y}, v[i].color});
        }
        std::vector<DrawnQuad> quads;
    };
    Recorder recorder;
    GraphicsDevice& usual = GraphicsDevice::get();
    GraphicsDevice::set(&recorder);
    Canvas canvas;
    canvas.begin({852, 1136}, {0, 0, 852, 1136});
    node.visit(canvas, {}, 1);
    canvas.end();
    GraphicsDevice::set(&usual);
    return recorder.quads;
}

}  // namespace dov
