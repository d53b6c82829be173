// The part of a phone's screen that no cut-out or system bar covers.
#pragma once

#include "base/geometry.h"
#include "scene/style.h"

#include <vector>

namespace quorvane {

// The widths at the window's edges to keep free, in whole UI units. The safe part and the cut-outs are in device pixels
// of the window.
Insets safe_insets(Vec2 window, Vec2 canvas, Rect safe, const std::vector<Rect>& cutouts);

} // namespace quorvane
