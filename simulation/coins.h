// The crypto market: coins that rise, fall and vanish, and those that the founder launches.
#pragma once

#include "simulation/game.h"

namespace quorvane {

double crypto_value(const Game& game); // of what the founder holds

} // namespace quorvane
