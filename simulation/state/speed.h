// How fast the months go by.
#pragma once

#include "simulation/state/game.h"

#include <array>

namespace quorvane {

// Seconds a month at each speed; the clock offers the first two.
inline constexpr std::array<double, 4> SPEED_SECS = {0, 8, 4, 1.8};
inline constexpr std::array<const char*, 4> SPEED_NAMES = {"||", ">", ">>", ">>>"};

int max_speed(); // how many speeds there are to choose from, pause included
void set_speed(Game& game, int speed);

} // namespace quorvane
