// What companies and the founder own and are worth, and the profit and loss of past months, found anew at each call.
#pragma once

#include "simulation/game.h"

#include <span>

namespace quorvane {

// Any company of the group.
double co_inventory_value(const Game& game, const Company& co); // at market prices
double co_assets(const Game& game, const Company& co);
double co_net_worth(const Game& game, const Company& co);

// The player's company, with what it holds of others.
double inventory_value(const Game& game);
double investments_value(const Game& game); // rival shares and subsidiaries
double assets_value(const Game& game);
double net_worth(const Game& game);

double exchange_value(const Game& game); // everything held on a market
double stake_value(const Game& game);    // the founder's share of the business itself
double holdings_total(const Game& game);

// The player's books over several months, summed.
struct Statement {
    int months = 0;
    double revenue = 0;
    double cogs = 0;
    double upkeep = 0;
    double wages = 0;
    double salaries = 0;
    double marketing = 0;
    double rnd = 0;
    double interest = 0;
    double trading = 0;
    double depreciation = 0;
    double investments = 0;
    double principal = 0;
    double bond_loss = 0;
    double share_sales = 0;
    double tax = 0;
    double debt_charged = 0;
    double net = 0;
};
// The last months; all of them for 0 or less.
Statement statement(const Game& game, int months = 1);
// Their books, oldest first; of any company, or of the player's.
std::span<const MonthBook> recent_months(const Company& co, int months);
std::span<const MonthBook> recent_months(const Game& game, int months);
// The newest closed month; an empty record before the first.
const MonthBook& last_month(const Game& game);

double salvage_value(const Unit& unit); // what closing it brings
double monthly_upkeep(const Game& game);
double monthly_bill(const Game& game);
// How far the net worth has grown over some months, as a share of what it was.
double growth(const Game& game, int months = 12);

} // namespace quorvane
