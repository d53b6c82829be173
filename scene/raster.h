// Turns a draw list into a picture, pixel for pixel as a graphics chip would show it. Pictures of pages are taken this
// way on every machine, and a window without a graphics chip is painted this way too.
#pragma once

#include "image/image.h"
#include "scene/pieces.h"

#include <functional>

namespace quorvane {

// `target` is of the list's size, with premultiplied colours.
void rasterise(const DrawList& list, Image& target);

// What a strip shows of an area.
void paint(const DrawList& list, const Strip& strip, const PixelRect& area, Image& target);
// Calls `paint_strip` for all strips, on several processors if it `pays`.
void paint_strips(const DrawList& list, std::vector<Strip>& strips, bool pays,
                  const std::function<void(Strip&)>& paint_strip);

} // namespace quorvane
