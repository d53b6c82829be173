// Money between the founder's pocket, the player's company and the stock market.
#pragma once

#include "simulation/state/game.h"

#include <string>
#include <string_view>

namespace quorvane {

void invest_personal(Game& game, double amount);
// How many whole shares a purse pays for.
double affordable(double purse, double price);
std::string percent_owned(double share);

double max_dividend(const Game& game);
void pay_dividend(Game& game, double total);

double share_issue_value(const Game& game, double count); // what so many new shares would bring today
double share_lot(const Game& game); // offered or bought back at a time: a fiftieth of the company, in round blocks
void issue_shares(Game& game, double count);
// What a share of the player's own company costs whoever buys it from the company's holders: never less than it stands
// for in the books, however badly the last months went.
double own_share_price(const Game& game);
double buyback_price(const Game& game);
double max_buyback(const Game& game);
void buy_back_shares(Game& game, double count);

} // namespace quorvane
