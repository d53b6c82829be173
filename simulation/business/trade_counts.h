// What stands in every city, counted over all owners on first use in a month, and again after a line changes or a
// business closes, though not after one opens: it decides how venues crowd each other and what draws guests to hotels.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

const TradeCounts& trade_counts(const Game& game);

} // namespace quorvane
