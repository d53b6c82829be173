// The founder's possessions, and what they do for the company.
#pragma once

#include "catalogue/luxuries.h"
#include "simulation/game.h"

#include <string_view>

namespace quorvane {

double luxury_value(const Game& game);
// What possessions and household staff add to one side of the business, such as "credit" or "deals".
double luxury_effect(const Game& game, std::string_view kind);

// The row of a piece or a car; an empty one for an unknown id.
const Db::LuxurySpec& luxury_spec(std::string_view id);
// Sells into the founder's pocket; a sale in a hurry pays less. Returns what it paid.
double sell_luxury(Game& game, std::string_view id, bool distressed = false);
// Takes a possession out of every home, garage and plot.
void _release_luxury(Game& game, std::string_view id);

} // namespace quorvane
