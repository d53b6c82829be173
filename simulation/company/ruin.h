// How a run is lost: ruin, insolvency, and the loss of control over the company.
#pragma once

#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

// Whether the player's company owes money that it does not have.
bool cash_crisis(const Game& game);

// Sells a subsidiary's goods, and one business if need be; returns what is still owed.
double _raise_emergency_cash(Game& game, Company& co, double needed);

// Every ending of a run, won or lost: stops the clock and tells whoever watches.
void end_run(Game& game, std::string_view verdict, std::string_view text, std::string_view kind = "news");
// Ends the run when nothing at all is left.
void _check_ruin(Game& game);
void _go_insolvent(Game& game, double shortfall);
// Whether the run is lost at the month's end if the founder then owns this share of the company.
bool loses_control(const Game& game, double owned);
void _lose_control(Game& game);

} // namespace quorvane
