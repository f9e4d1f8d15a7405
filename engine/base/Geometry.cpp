/*
 * Holds the geometry that needs more than inline arithmetic: vector length, the inverse of a
 * transform and the box around a transformed rectangle.
 */
#include "engine/base/Geometry.h"

#include <algorithm>
#include <cmath>

namespace dov {

float Vec2::length() const { return std::hypot(x, y); }

Affine Affine::inverted() const {
    const float determinant = a * d - b * c;
    constexpr float farAway = -1e9f;
    if (determinant == 0) return {0, 0, 0, 0, farAway, farAway};
    const float f = 1 / determinant;
    // For a scale of 2 with tx = 10, f is 1/4, so the inverse has scale 0.5 and tx = -5.
    return {d * f, -b * f, -c * f, a * f, (c * ty - d * tx) * f, (b * tx - a * ty) * f};
}

Rect Affine::bounds(const Rect& r) const {
    // After a rotation or flip, a different corner may be the lowest or leftmost, so all four are
    // compared.
    const Vec2 corners[] = {*this * Vec2{r.x, r.y}, *this * Vec2{r.right(), r.y}, *this * Vec2{r.x, r.top()},
                            *this * Vec2{r.right(), r.top()}};
    Vec2 low = corners[0];
    Vec2 high = corners[0];
    for (const Vec2& p : corners) {
        low = {std::min(low.x, p.x), std::min(low.y, p.y)};
        high = {std::max(high.x, p.x), std::max(high.y, p.y)};
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

}  // namespace dov
