// Bets on what the world will look like in a few months.
#pragma once

#include "simulation/game.h"

namespace quorvane {

double prediction_value(const Game& game);

} // namespace quorvane
