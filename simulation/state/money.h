// What a company may still spend within the month.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

double spending_power(const Company& co);
double spending_power(const Game& game); // of the player's company
// Lowers what the month may still spend; the cash is the caller's to take.
void _spend(Company& co, double amount);

} // namespace quorvane
