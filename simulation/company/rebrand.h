// A new name and a new logo for the player's company, for a price.
#pragma once

#include "simulation/state/game.h"

#include <string>
#include <string_view>

namespace quorvane {

double rebrand_cost(const Game& game);
bool rebrand_ready(const Game& game);
int rebrand_wait(const Game& game); // in months
// Why the name is refused; "" when it is allowed.
std::string rebrand_block(const Game& game, std::string_view candidate);
bool rebrand(Game& game, std::string_view new_name, std::string_view new_logo);

} // namespace quorvane
