// What the player could still turn into money when the company cannot pay, and the sales in a hurry that do it.
#pragma once

#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

double fire_sale_price(const Game& game, int product); // of a unit
double inventory_distress_value(const Game& game);
double collection_distress_value(const Game& game);
// Each returns what it raised for the company.
double dump_inventory(Game& game);
double sell_luxury_into_company(Game& game, std::string_view id);

// Whether credit or pocket money is worth offering: it is real money, or fills the hole, or pays a month's bill.
bool helps(const Game& game, double sum);
// The most that everything could bring at once: an overdraft above it is the end.
double _rescue_capacity(const Game& game);

} // namespace quorvane
