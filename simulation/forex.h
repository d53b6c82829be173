// The currency desk: pairs against the dollar, and positions on borrowed money.
#pragma once

#include "simulation/game.h"

namespace quorvane {

double forex_value(const Game& game); // of the open positions

} // namespace quorvane
