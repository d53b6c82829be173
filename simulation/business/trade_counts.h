// What stands in every city, counted over all owners once a month on first use: it decides how venues crowd each other
// and what draws guests to hotels.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

const TradeCounts& trade_counts(const Game& game);

} // namespace quorvane
