// Why a month went worse than those before it, in words.
#pragma once

#include "simulation/state/game.h"

#include <string>

namespace quorvane {

// How far last month's profit stayed below the quarter's before it, as a share of that.
double profit_fall(const Game& game);
// What made last month's profit worse than the quarter's before it, or keeps it below zero; empty if nothing stands
// out.
std::string why_profit_fell(const Game& game);

} // namespace quorvane
