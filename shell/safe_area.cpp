/*
 * Turns a safe rectangle and cut-outs into margins: each edge takes the larger of what the
 * rectangle leaves free and how far a cut-out touching that edge reaches in, then is capped and
 * scaled.
 */
#include "shell/safe_area.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {
constexpr double MOST = 0.15; // of the window's side
} // namespace

Insets safe_insets(Vec2 window, Vec2 canvas, Rect safe, const std::vector<Rect>& cutouts) {
    // The sides are divisors below.
    if (std::min({window.x, window.y, canvas.x, canvas.y}) <= 0) return {};
    if (safe.empty() || safe.w > window.x || safe.h > window.y) safe = {0, 0, window.x, window.y};
    double left = std::max(0.0, safe.x);
    double top = std::max(0.0, safe.y);
    double right = std::max(0.0, window.x - safe.right());
    double bottom = std::max(0.0, window.y - safe.bottom());
    for (const Rect& cutout : cutouts) {
        // A cut-out in a corner touches two edges and widens both.
        if (cutout.y <= 1) top = std::max(top, cutout.bottom());
        if (cutout.x <= 1) left = std::max(left, cutout.right());
        if (cutout.right() >= window.x - 1) right = std::max(right, window.x - cutout.x);
        if (cutout.bottom() >= window.y - 1) bottom = std::max(bottom, window.y - cutout.y);
    }
    const auto units = [](double inset, double side, double canvas_side) {
        // Of a 2000-pixel side, 500 is capped to 300, which makes 150 on a canvas of 1000.
        return static_cast<float>(std::round(std::min(inset, MOST * side) * canvas_side / side));
    };
    return {units(left, window.x, canvas.x), units(top, window.y, canvas.y), units(right, window.x, canvas.x),
            units(bottom, window.y, canvas.y)};
}

} // namespace quorvane
