// What companies and the founder own and are worth, found anew at each call.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

// Any company of the group.
double co_inventory_value(const Game& game, const Company& co); // at market prices
double co_assets(const Game& game, const Company& co);
double co_net_worth(const Game& game, const Company& co);

// The player's company, with what it holds of others.
double inventory_value(const Game& game);
double rival_shares_value(const Game& game);
double investments_value(const Game& game); // rival shares and subsidiaries
double assets_value(const Game& game);
double net_worth(const Game& game);

// Whether the run ended so: what the company has and owes is its founder's no more.
bool bankrupt(const Game& game);

double exchange_value(const Game& game); // everything held on a market
double stake_value(const Game& game);    // the founder's share of the business itself
// What the company counts for its founder: their share, but all of what it owes beyond what it has. New owners buy a
// part of the company, not of its debts. Whoever lost it at the end of the run is rid of them.
double founder_equity(const Game& game);
double founder_equity(const Game& game, double worth, double owned); // of a company worth that much, owned so far
// Whether the run's end rid its founder of a company's debts, which is no way to make a fortune.
bool rid_of_debts(const Game& game);
double holdings_total(const Game& game);

// All that the founder owns: what the goal of the run measures.
double personal_worth(const Game& game);
double company_valuation(const Game& game);
double fair_share_price(const Game& game);

double salvage_value(const Unit& unit); // what closing it brings

} // namespace quorvane
