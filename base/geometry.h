// Points, sizes and rectangles, in whatever unit the caller works in.
#pragma once

#include <algorithm>
#include <array>
#include <cstdint>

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
    constexpr bool overlaps(const Rect& r) const {
        return x < r.right() && r.x < right() && y < r.bottom() && r.y < bottom();
    }
    constexpr bool contains(Vec2 p) const { return p.x >= x && p.y >= y && p.x < right() && p.y < bottom(); }
    // Grown by `by` on every side; a negative value shrinks it.
    constexpr Rect grown(double by) const { return {x - by, y - by, w + 2 * by, h + 2 * by}; }
    constexpr Rect moved(Vec2 by) const { return {x + by.x, y + by.y, w, h}; }
    // What lies in both; empty when nothing does.
    constexpr Rect common(const Rect& o) const {
        const double left = std::max(o.x, x), top = std::max(o.y, y);
        return {left, top, std::max(0.0, std::min(o.right(), right()) - left),
                std::max(0.0, std::min(o.bottom(), bottom()) - top)};
    }
    // Clockwise from the upper left.
    constexpr std::array<Vec2, 4> corners() const {
        return {{{x, y}, {right(), y}, {right(), bottom()}, {x, bottom()}}};
    }
    constexpr bool operator==(const Rect&) const = default;
};

// A rectangle of whole pixels in a picture.
struct PixelRect {
    int x = 0;
    int y = 0;
    int w = 0;
    int h = 0;

    // What lies in both; empty when nothing does. Sums are taken wide, as a caller may pass any corner.
    constexpr PixelRect common(const PixelRect& o) const {
        const int left = std::max(x, o.x), top = std::max(y, o.y);
        const int64_t right = std::min(int64_t{x} + w, int64_t{o.x} + o.w);
        const int64_t bottom = std::min(int64_t{y} + h, int64_t{o.y} + o.h);
        return {left, top, static_cast<int>(std::max<int64_t>(right - left, 0)),
                static_cast<int>(std::max<int64_t>(bottom - top, 0))};
    }
    constexpr bool operator==(const PixelRect&) const = default;
};

} // namespace quorvane
