// What everything held on a market is worth today.
#pragma once

#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

double crypto_value(const Game& game); // of what the founder holds
double penny_value(const Game& game);  // of what the founder holds
// Null where there is none.
const ForexPair* fx_by_id(const Game& game, std::string_view pair);
double fx_notional(const ForexPosition& position);
double fx_equity(const Game& game, const ForexPosition& position);
double forex_value(const Game& game); // of the open positions
double venture_at_cost(const Game& game);
double bonds_value(const Game& game); // at face
double prediction_value(const Game& game);

} // namespace quorvane
