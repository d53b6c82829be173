// Young firms that look for money, and the stakes that the founder took in them.
#pragma once

#include "simulation/game.h"

namespace quorvane {

double venture_at_cost(const Game& game);

} // namespace quorvane
