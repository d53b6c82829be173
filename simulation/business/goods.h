// A company's stock of goods at average cost and quality, and what a unit costs in the market and on a shelf.
#pragma once

#include "catalogue/economy.h"
#include "simulation/state/game.h"

#include <algorithm>
#include <cmath>
#include <string_view>

namespace quorvane {

// What the market asks for a unit of a product, whoever buys. A company's own buyers and warehouses may pay less.
double buying_price(const Game& game, int product);
// What shoppers expect a unit to cost on a shelf.
double expected_price(const Game& game, int product);
// What making a product leaves of its market price, when all that goes into it is bought at the market's.
double making_margin(const Game& game, int product);

void _deposit(Company& co, int product, double quantity, double total_cost, double quality);

struct Withdrawal {
    double qty = 0;
    double cost = 0; // of all units together
    double quality = Db::MARKET_QUALITY;
};
// Takes goods from stock; a shortfall may be bought on the market where the company allows it.
Withdrawal _withdraw(Game& game, Company& co, int product, double quantity, bool allow_buy);
// Units that the company could get hold of now.
double _sourceable(const Game& game, const Company& co, int product);
// Whether a shelf stayed short of a product that the company buys, because the month's money was spent.
bool out_of_money(const Game& game, const Company& co, int product);
// Whether a shelf that ran short has nothing to sell yet.
bool still_short(const Company& co, const UnitSlot& shelf);
// Whether a shelf asks less for a unit than it costs to buy.
bool sold_below_cost(const Game& game, const UnitSlot& shelf);
void _note_use(Company& co, int product, double quantity);
// Whole units out of a division by a recipe's quantity, which may fall a hair short of the number meant.
inline double whole_part(double units) { return std::floor(std::max(0.0, units) + 1e-9); }

} // namespace quorvane
