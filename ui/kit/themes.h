// The palette's values in each theme, for ui/kit/theme.cpp alone.
#pragma once

#include "ui/kit/theme.h"

#include <array>
#include <cstdint>

namespace quorvane::Ui {

using ThemeColours = std::array<uint32_t, 18>; // 0xrrggbb
extern const ThemeColours THEMES[];            // in the order of THEME_ORDER

} // namespace quorvane::Ui
