#pragma once

#include <vector>

#include "engine/graphics/Canvas.h"
#include "engine/graphics/NullDevice.h"
#include "engine/scene/Node.h"

namespace dov {

/// A rectangle as it is sent to the graphics device, such as a picture or a character.
struct DrawnQuad {
    Rect box;   // a mirrored picture has a negative size
    Rect part;  // in the texture, as fractions from its top left corner
    uint32_t color;
};

/// Everything that a node and its descendants draw, in order.
inline std::vector<DrawnQuad> drawn(Node& node) {
    class Recorder : public NullDevice {
      public:
        bool draws() const override { return true; }
        unsigned makeTexture(int, int, const uint8_t*) override { return 1; }
        void drawQuads(unsigned, Blend, const Vertex* v, size_t count) override {
            for (size_t i = 0; i < count; i += 4) {
                const Vertex& low = v[i];
                const Vertex& high = v[i + 2];
                quads.push_back({{low.x, low.y, high.x - low.x, high.y - low.y},
                                 {low.u, high.v, high.u - low.u, low.v - high.v},
                                 low.color});
            }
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
