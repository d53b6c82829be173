// The currency desk: pairs against the dollar, and positions on borrowed money that are closed out before they owe.
#pragma once

#include "simulation/state/game.h"

#include <string>
#include <string_view>

namespace quorvane {

void _spawn_forex(Game& game);
void _tick_forex(Game& game);

double fx_carry(const ForexPair& pair); // what holding the currency earns in a year, as a share
std::string fmt_rate(double rate);

double fx_closing_fee(const ForexPosition& position);
double fx_payout(const Game& game, const ForexPosition& position); // if it were closed now
// How far the rate may move against a position before it is closed out, as a share of today's.
double fx_room(const Game& game, const ForexPosition& position);
double fx_opening_room(int leverage);

bool can_open_forex(const Game& game, std::string_view pair, double margin, int leverage);
// A side below 0 goes short.
bool open_forex(Game& game, std::string_view pair, int side, double margin, int leverage = 1);
bool close_forex(Game& game, int position);

} // namespace quorvane
