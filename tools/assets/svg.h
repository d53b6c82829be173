// Drawings in SVG, which only the asset tools read: the game is packaged with pixels.
#pragma once

#include "image/image.h"

#include <optional>
#include <string_view>

namespace quorvane {

bool is_svg(std::string_view bytes);
// Drawn at its own size times `scale`, on a transparent ground.
std::optional<Image> draw_svg(std::string_view text, double scale);

} // namespace quorvane
