// The penny stocks, listed today and struck off tomorrow.
#pragma once

#include "simulation/game.h"

namespace quorvane {

double penny_value(const Game& game); // of what the founder holds

} // namespace quorvane
