// Icons drawn in code. Those painted pixel by pixel are white, for whoever shows them to tint.
#pragma once

#include "image/image.h"
#include "scene/canvas.h"

#include <array>
#include <string_view>

namespace quorvane {

namespace Ui {
const Picture& menu_icon();
const Picture& speed_icon(std::string_view kind); // "pause", "play", "play2", "play3"
const Picture& lock_icon();
const Image& lock_image();
} // namespace Ui

namespace Icons {

inline constexpr std::array<std::string_view, 6> NAV = {"city", "ops", "market", "money", "stocks", "rnd"};

// Tabs, main buildings and warnings, filling the rectangle; an empty frame for an unknown id. Without an accent colour
// the second tone is a darker shade of the first.
void draw_icon(Canvas& canvas, std::string_view id, const Rect& area, Colour colour, Colour accent = TRANSPARENT);

} // namespace Icons
} // namespace quorvane
