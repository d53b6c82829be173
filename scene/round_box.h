// Boxes with round corners, discs and rings among them, as triangles in device pixels.
#pragma once

#include "scene/draw_list.h"

namespace quorvane {

struct RoundBox {
    Rect area;
    double radius = 0; // up to half the shorter side
    double border = 0;
    Ink fill{};
    Ink edge{}; // the border's
};

void fill_round_box(DrawList& list, const RoundBox& box);

// The box in one colour, which fades evenly to nothing over `size` pixels around it. What lies more than `covered`
// pixels within its edge is left out, as something opaque will stand there.
void fill_shadow(DrawList& list, const Rect& area, double radius, double size, Ink ink, double covered);

} // namespace quorvane
