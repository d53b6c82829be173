// A ring chart: the parts of a whole as coloured arcs, clockwise from the top.
#pragma once

#include "scene/scene.h"

#include <vector>

namespace quorvane {

class Donut : public Chained<Donut> {
  public:
    struct Slice {
        double v = 0;
        Colour color;
    };

    Donut* setup(std::vector<Slice> parts, double px = 190);
    void draw(Canvas& canvas) override;

    std::vector<Slice> slices;
};

} // namespace quorvane
