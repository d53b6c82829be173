// Turns a draw list into a picture, pixel for pixel as a graphics chip would show it. Pictures of pages are taken this
// way on every machine, and a window without a graphics chip is painted this way too.
#pragma once

#include "image/image.h"
#include "scene/draw_list.h"

namespace quorvane {

// `target` is of the list's size, with premultiplied colours.
void rasterise(const DrawList& list, Image& target);

} // namespace quorvane
