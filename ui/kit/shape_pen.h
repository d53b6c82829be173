// Draws shapes whose places are fractions of a rectangle, for icons that look alike at every size.
#pragma once

#include "scene/canvas.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <initializer_list>
#include <numbers>
#include <vector>

namespace quorvane {

// Turns fractions into canvas units: in an area 40 wide, an x of 0.5 lies 20 from its left edge.
// The pen refers to the canvas without owning it, so it must not outlive it.
class ShapePen {
  public:
    // No line gets thinner than `least` units.
    ShapePen(Canvas& canvas, const Rect& area, double least) : canvas_(canvas), area_(area), least_(least) {}

    // Takes two opposite corners, not a size: from 0.25 to 0.75 in a width of 40 is a bar 20 wide.
    // The second corner must be the greater one.
    void bar(double x0, double y0, double x1, double y1, Colour colour) const {
        canvas_.fill({area_.x + x0 * area_.w, area_.y + y0 * area_.h, (x1 - x0) * area_.w, (y1 - y0) * area_.h},
                     colour);
    }
    void shape(std::initializer_list<Vec2> corners, Colour colour) const { canvas_.polygon(placed(corners), colour); }
    void line(std::initializer_list<Vec2> points, double width, Colour colour) const {
        canvas_.polyline(placed(points), colour, thick(width));
    }
    // Radii are fractions of the width.
    void disc(Vec2 centre, double radius, Colour colour) const {
        canvas_.disc(place(centre), radius * area_.w, colour);
    }
    // Both extents are measured from the centre, one as a fraction of the width and one of the
    // height, so equal values give a circle only in a square area.
    void oval(Vec2 centre, double across, double down, Colour colour) const {
        std::array<Vec2, 24> rim;
        for (size_t i = 0; i < rim.size(); ++i) {
            // Steps of 15 degrees; the last corner is at 345, so the first is not repeated.
            const double angle = 2 * std::numbers::pi * static_cast<double>(i) / rim.size();
            rim[i] = place({centre.x + across * std::cos(angle), centre.y + down * std::sin(angle)});
        }
        canvas_.polygon(rim, colour);
    }
    void ring(Vec2 centre, double radius, double width, Colour colour) const {
        canvas_.ring(place(centre), radius * area_.w, colour, thick(width));
    }
    void arc(Vec2 centre, double radius, double from, double to, double width, Colour colour) const {
        canvas_.arc(place(centre), radius * area_.w, from, to, colour, thick(width));
    }

  private:
    Vec2 place(Vec2 p) const { return {area_.x + p.x * area_.w, area_.y + p.y * area_.h}; }
    std::vector<Vec2> placed(std::initializer_list<Vec2> points) const {
        std::vector<Vec2> places;
        places.reserve(points.size());
        for (const Vec2 point : points) places.push_back(place(point));
        return places;
    }
    // With a least of 1, a width of 0.05 in an area 16 wide gives 0.8 and is raised to 1.
    double thick(double width) const { return std::max(least_, width * area_.w); }

    Canvas& canvas_;
    Rect area_;
    double least_;
};

} // namespace quorvane
