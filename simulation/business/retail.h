// The month's retail: in every city, consumers share what they buy among the group's shelves and the rivals.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

void _tick_retail(Game& game);
// What the people of a city buy of a product in a month, from all shops together.
double units_wanted(const Game& game, int city, int product);
double shoppers_spend(const Game& game, int city, int product); // on these, at the price that they expect

// How strongly a seller draws buyers.
double _attract(double price, double ref_price, double quality, double brand, double traffic);
// The quality that a company's shelves show.
double _shelf_quality(const Company& co, int product);

} // namespace quorvane
