// How a run begins: the founder's capital, the company, and the world around them.
#pragma once

#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

// Starts a fresh, paused run. A seed below 0 asks for a random one, a founding of 0 or less for the usual stake, and
// empty rules for the preset named by `difficulty`. The stake is raised to what a first business costs and to
// `MIN_FOUNDING`, or half the capital, unless the capital is split as told.
void new_game(Game& game, int64_t rng_seed = -1, double founding = -1,
              std::string_view company_name = "Mogul Industries", const Db::RunRules& custom_rules = {},
              bool split_as_told = false);
// Sells a share of the player's company to investors.
void take_funding(Game& game, double amount, double stake_fraction, std::string_view round_name);

} // namespace quorvane
