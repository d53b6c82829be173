// Money between the founder's pocket, the player's company and the stock market.
#pragma once

#include "simulation/game.h"

#include <string_view>

namespace quorvane {

// All that the founder owns: what the goal of the run measures.
double personal_worth(const Game& game);

void invest_personal(Game& game, double amount);
double max_dividend(const Game& game);
void pay_dividend(Game& game, double total);

double company_valuation(const Game& game);
double fair_share_price(const Game& game);
double share_issue_value(const Game& game, double count); // what so many new shares would bring today
double share_lot(const Game& game); // offered or bought back at a time: a fiftieth of the company, in round blocks
void issue_shares(Game& game, double count);
double max_buyback(const Game& game);
void buy_back_shares(Game& game, double count);

// Null where there is none.
Rival* rival_by_name(Game& game, std::string_view name);
const Rival* rival_by_name(const Game& game, std::string_view name);
double rival_stake(const Rival& rival); // the player's
int rival_logo_index(const Rival& rival);
double rival_market_cap(const Rival& rival);
void buy_rival_shares(Game& game, std::string_view name, double count);
void sell_rival_shares(Game& game, std::string_view name, double count);

} // namespace quorvane
