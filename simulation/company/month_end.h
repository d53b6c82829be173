// The monthly books of a company, and the close that charges upkeep and interest, repays debt and covers a shortfall.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

double monthly_upkeep(const Game& game);
double monthly_bill(const Game& game); // upkeep, advertising and interest

// All that leaves the player's company in a month like the last one, goods aside.
struct MonthlyOut {
    double bills = 0; // upkeep, advertising that is charged, and interest
    double salaries = 0;
    double research = 0;
    double training = 0;
    double wages = 0; // in production
    double repayment = 0;
    double total() const { return bills + salaries + research + training + wages + repayment; }
};
MonthlyOut monthly_out(const Game& game);

void _tick_overheads(Game& game, Company& co);
void _tick_finance(Game& game, Company& co);

} // namespace quorvane
