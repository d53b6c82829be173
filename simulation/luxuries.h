// The founder's possessions, and what they do for the company.
#pragma once

#include "simulation/game.h"

#include <string_view>

namespace quorvane {

double luxury_value(const Game& game);
// What possessions and household staff add to one side of the business, such as "credit" or "deals".
double luxury_effect(const Game& game, std::string_view kind);

} // namespace quorvane
