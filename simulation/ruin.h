// How a run is lost: ruin, insolvency, and the loss of control over the company.
#pragma once

#include "simulation/game.h"

namespace quorvane {

// Sells a subsidiary's goods, and one business if need be; returns what is still owed.
double _raise_emergency_cash(Game& game, Company& co, double needed);
void _go_insolvent(Game& game, double shortfall);

} // namespace quorvane
