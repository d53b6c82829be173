/*
 * Draws each slice's share of the total as an arc, turning negative values into 0 and drawing
 * nothing without a positive total.
 */
#include "ui/kit/donut.h"

#include <algorithm>
#include <numbers>

namespace quorvane {

Donut* Donut::setup(std::vector<Slice> parts, double px) {
    slices = std::move(parts);
    set_min_size(px, px);
    redraw();
    return this;
}

void Donut::draw(Canvas& canvas) {
    constexpr double GAP = 0.02;
    double total = 0;
    for (const Slice& slice : slices) total += std::max(slice.v, 0.0);
    if (!(total > 0)) return;

    const double radius = std::min(width(), height()) / 2 - 6;
    const double ring = 0.4 * radius;
    double angle = -std::numbers::pi / 2;
    for (const Slice& slice : slices) {
        const double fraction = std::max(slice.v, 0.0) / total;
        if (fraction <= 0.0005) continue;
        const double end = angle + fraction * 2 * std::numbers::pi;
        // A gap of 0.02 radians is cut from both ends. A share of 0.001 spans only 0.0063, so the
        // maximum keeps a sliver of 0.005 visible.
        canvas.arc({width() / 2, height() / 2}, radius - ring / 2, angle + GAP, std::max(end - GAP, angle + 0.025),
                   slice.color, ring);
        angle = end;
    }
}

} // namespace quorvane
