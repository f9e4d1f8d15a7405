#pragma once

#include <cstdint>

namespace dov {

/// A point or a distance. Unless noted otherwise, it is in design points from the lower left corner, and y
/// goes up.
struct Vec2 {
    float x = 0;
    float y = 0;

    constexpr Vec2() = default;
    constexpr Vec2(float across, float up) : x(across), y(up) {}
    constexpr Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
    constexpr Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
    constexpr Vec2 operator-() const { return {-x, -y}; }
    constexpr Vec2 operator*(float f) const { return {x * f, y * f}; }
    constexpr Vec2 operator/(float f) const { return {x / f, y / f}; }
    constexpr Vec2& operator+=(Vec2 o) { return *this = *this + o; }
    constexpr Vec2& operator-=(Vec2 o) { return *this = *this - o; }
    constexpr bool operator==(const Vec2&) const = default;
    float length() const;
};

struct Size {
    float width = 0;
    float height = 0;

    constexpr Size() = default;
    constexpr Size(float w, float h) : width(w), height(h) {}
    constexpr Size operator*(float f) const { return {width * f, height * f}; }
    constexpr Size operator/(float f) const { return {width / f, height / f}; }
    constexpr bool operator==(const Size&) const = default;
    constexpr Vec2 center() const { return {width / 2, height / 2}; }
};

struct Rect {
    float x = 0;
    float y = 0;
    float width = 0;
    float height = 0;

    constexpr Rect() = default;
    constexpr Rect(float left, float bottom, float w, float h) : x(left), y(bottom), width(w), height(h) {}
    constexpr Rect(Vec2 corner, Size size) : Rect(corner.x, corner.y, size.width, size.height) {}
    constexpr float right() const { return x + width; }
    constexpr float top() const { return y + height; }
    constexpr Vec2 center() const { return {x + width / 2, y + height / 2}; }
    constexpr Size size() const { return {width, height}; }
    constexpr bool operator==(const Rect&) const = default;
    /// The edges belong to the rectangle.
    constexpr bool contains(Vec2 p) const { return p.x >= x && p.x <= right() && p.y >= y && p.y <= top(); }
    constexpr bool overlaps(const Rect& o) const {
        return x < o.right() && o.x < right() && y < o.top() && o.y < top();
    }
};

struct Color {
    uint8_t r = 255;
    uint8_t g = 255;
    uint8_t b = 255;
    uint8_t a = 255;

    constexpr Color() = default;
    constexpr Color(uint8_t red, uint8_t green, uint8_t blue, uint8_t alpha = 255)
        : r(red), g(green), b(blue), a(alpha) {}
    constexpr bool operator==(const Color&) const = default;
    /// One colour tinted by the other.
    constexpr Color operator*(Color o) const {
        const auto byte = [](int v, int w) { return static_cast<uint8_t>(v * w / 255); };
        return {byte(r, o.r), byte(g, o.g), byte(b, o.b), byte(a, o.a)};
    }
};

namespace colors {
inline constexpr Color white{255, 255, 255};
inline constexpr Color black{0, 0, 0};
inline constexpr Color clear{0, 0, 0, 0};
/// The tint of pressed and disabled widgets.
inline constexpr Color grey{166, 166, 166};
}  // namespace colors

/// Maps points of one space into another: x' = a·x + c·y + tx, y' = b·x + d·y + ty.
struct Affine {
    float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    constexpr Vec2 operator*(Vec2 p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
    /// Applies `inner` first, then this transform.
    constexpr Affine operator*(const Affine& inner) const {
        return {a * inner.a + c * inner.b,        b * inner.a + d * inner.b,
                a * inner.c + c * inner.d,        b * inner.c + d * inner.d,
                a * inner.tx + c * inner.ty + tx, b * inner.tx + d * inner.ty + ty};
    }
    /// A transform with scale 0 has no inverse. The result then maps every point far off the screen, so that
    /// no touch hits what can't be seen.
    Affine inverted() const;
    /// The axis-aligned bounding box of the transformed rectangle.
    Rect bounds(const Rect& r) const;
};

}  // namespace dov
