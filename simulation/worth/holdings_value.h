// What everything held on a market is worth today.
#pragma once

#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

// Where the month that the player trades by hand stands; 0 without one.
double session_price(const Game& game);
// Of what the founder holds of a coin, bought or sold this minute in such a month included.
double coin_value(const Game& game, const Coin& coin);
double crypto_value(const Game& game); // of all coins
double penny_value(const Game& game);  // of what the founder holds
// Null where there is none.
const ForexPair* fx_by_id(const Game& game, std::string_view pair);
double fx_notional(const ForexPosition& position);
double fx_equity(const Game& game, const ForexPosition& position);
double forex_value(const Game& game); // of the open positions
double venture_at_cost(const Game& game);
double bonds_value(const Game& game); // at face
double prediction_value(const Game& game);
// What the founder takes home from the ring table by standing up now. Chips in the pot are nobody's.
double chips_value(const Game& game);

} // namespace quorvane
