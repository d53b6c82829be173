// Money between the founder's pocket, the player's company and the stock market.
#pragma once

#include "simulation/state/game.h"

#include <string>
#include <string_view>

namespace quorvane {

void invest_personal(Game& game, double amount);
// What an investment would add to the founder's part of the company. Whoever else holds shares gains by it, too.
double worth_of_investing(const Game& game, double amount);
// How many whole shares a purse pays for.
double affordable(double purse, double price);
std::string percent_owned(double share);

double max_dividend(const Game& game);
void pay_dividend(Game& game, double total);

double share_issue_value(const Game& game, double count); // what so many new shares would bring today
double share_lot(const Game& game); // offered or bought back at a time: a fiftieth of the company, in round blocks
void issue_shares(Game& game, double count);

// A share of the player's own company costs the founder, or the company itself, never less than it stands for in the
// books or than it was worth at the end of any of the last 13 months, however badly the latest ones went. Nor do the
// founding's investors sell theirs for less than they paid, in the first year.
double own_share_price(const Game& game); // of a new one
double buyback_price(const Game& game);
enum class Shares { ISSUED, HELD }; // new ones for the founder; those that the company buys back
std::string least_price_note(const Game& game, Shares shares); // "" while the exchange's price holds
double max_buyback(const Game& game);
void buy_back_shares(Game& game, double count);

} // namespace quorvane
