// Pictograms that stand in for missing pictures of products, in the colour of their category.
#pragma once

#include "scene/canvas.h"

#include <string_view>

namespace quorvane::ProductIcons {

Colour tint_for(std::string_view category);
void draw(Canvas& canvas, std::string_view product, std::string_view category, const Rect& area, Colour tint);

} // namespace quorvane::ProductIcons
