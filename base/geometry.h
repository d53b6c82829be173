// Points, sizes and rectangles, in whatever unit the caller works in.
#pragma once

namespace quorvane {

struct Vec2 {
    double x = 0;
    double y = 0;

    constexpr Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
    constexpr Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
    constexpr Vec2 operator*(double k) const { return {x * k, y * k}; }
    constexpr Vec2 operator/(double k) const { return {x / k, y / k}; }
    constexpr Vec2& operator+=(Vec2 o) { return *this = *this + o; }
    constexpr Vec2& operator-=(Vec2 o) { return *this = *this - o; }
    constexpr bool operator==(const Vec2&) const = default;
};

struct Rect {
    double x = 0;
    double y = 0;
    double w = 0;
    double h = 0;

    constexpr double right() const { return x + w; }
    constexpr double bottom() const { return y + h; }
    constexpr Vec2 position() const { return {x, y}; }
    constexpr Vec2 size() const { return {w, h}; }
    constexpr Vec2 centre() const { return {x + w / 2, y + h / 2}; }
    constexpr bool empty() const { return !(w > 0 && h > 0); }
    constexpr bool contains(Vec2 p) const { return p.x >= x && p.y >= y && p.x < right() && p.y < bottom(); }
    constexpr bool meets(const Rect& o) const {
        return x < o.right() && o.x < right() && y < o.bottom() && o.y < bottom();
    }
    // Grown by `by` on every side; a negative value shrinks it.
    constexpr Rect grown(double by) const { return {x - by, y - by, w + 2 * by, h + 2 * by}; }
    constexpr Rect moved(Vec2 by) const { return {x + by.x, y + by.y, w, h}; }
    constexpr Rect common(const Rect& o) const {
        const double left = x > o.x ? x : o.x;
        const double top = y > o.y ? y : o.y;
        const double r = right() < o.right() ? right() : o.right();
        const double b = bottom() < o.bottom() ? bottom() : o.bottom();
        return {left, top, r > left ? r - left : 0, b > top ? b - top : 0};
    }
    constexpr bool operator==(const Rect&) const = default;
};

// A rectangle of whole pixels in a picture.
struct PixelRect {
    int x = 0;
    int y = 0;
    int w = 0;
    int h = 0;

    constexpr bool operator==(const PixelRect&) const = default;
};

} // namespace quorvane
