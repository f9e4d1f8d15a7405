#include "engine/widget/Drawing.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/graphics/Canvas.h"
#include "engine/graphics/Pictures.h"
#include "engine/graphics/Texture.h"

namespace dov {

void Drawing::dot(Vec2 center, float radius, Color color) {
    const int count = std::clamp(static_cast<int>(radius / 2), 6, 24) * 2;
    const auto rim = [&](int i) {
        const float angle = 2 * std::numbers::pi_v<float> * static_cast<float>(i) / static_cast<float>(count);
        return center + Vec2{std::cos(angle), std::sin(angle)} * radius;
    };
    for (int i = 1; i < count - 1; i += 2)
        for (const int corner : {0, i, i + 1, i + 2}) corners.push_back({rim(corner), color});
}

void Drawing::line(Vec2 from, Vec2 to, float width, Color color) {
    const Vec2 along = to - from;
    if (along.length() == 0) return;
    const Vec2 side = Vec2{-along.y, along.x} * (width / 2 / along.length());
    for (const Vec2 corner : {from - side, to - side, to + side, from + side})
        corners.push_back({corner, color});
}

void Drawing::draw(Canvas& canvas, const Affine& world, Color shown) {
    if (corners.empty()) return;
    const Picture& white = *pictures::white();
    const Vec2 texel = white.part().center();
    const float u = texel.x / static_cast<float>(white.texture()->width());
    const float v = texel.y / static_cast<float>(white.texture()->height());
    for (auto corner = corners.begin(); corner != corners.end();) {
        Vertex* const quad = canvas.quad(*white.texture());
        for (int i = 0; i < 4; ++i, ++corner) {
            const Vec2 at = world * corner->at;
            quad[i] = {at.x, at.y, u, v, Canvas::pack(corner->color * shown)};
        }
    }
}

}  // namespace dov
