#pragma once

#include <vector>

#include "engine/scene/Node.h"

namespace dov {

/// Plain shapes drawn by code.
class Drawing : public Made<Drawing, Node> {
  public:
    void dot(Vec2 center, float radius, Color color);
    void line(Vec2 from, Vec2 to, float width, Color color);
    void clear() { corners.clear(); }
    void draw(Canvas& canvas, const Affine& world, Color shown) override;

  private:
    struct Corner {
        Vec2 at;
        Color color;
    };
    std::vector<Corner> corners;  // four for each quad
};

}  // namespace dov
