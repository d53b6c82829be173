// The currency desk: pairs against the dollar, and positions on borrowed money that are closed out before they owe.
#pragma once

#include "simulation/game.h"

#include <string>
#include <string_view>

namespace quorvane {

void _spawn_forex(Game& game);
void _tick_forex(Game& game);

// Null where there is none.
const ForexPair* fx_by_id(const Game& game, std::string_view pair);
double fx_carry(const ForexPair& pair); // what holding the currency earns in a year, as a share
double fx_notional(const ForexPosition& position);
double fx_equity(const Game& game, const ForexPosition& position);
double forex_value(const Game& game); // of the open positions
std::string fmt_rate(double rate);

bool can_open_forex(const Game& game, std::string_view pair, double margin, int leverage);
// A side below 0 goes short.
bool open_forex(Game& game, std::string_view pair, int side, double margin, int leverage = 1);
bool close_forex(Game& game, int position);

} // namespace quorvane
