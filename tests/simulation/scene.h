// Known games for tests: a run founded from a seed, and businesses that stand at once.
#pragma once

#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/run/new_game.h"
#include "simulation/saves/save.h"
#include "simulation/state/find.h"
#include "simulation/world/world.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <string>
#include <string_view>

namespace quorvane {

void found(Game& game, std::string_view difficulty = "standard", int64_t seed = 7);
Game founded(std::string_view difficulty = "standard", int64_t seed = 7);

int free_plot(const Game& game, int from = 0);

// Builds for the player on the first free plot of a city, the price given. Every slot takes `line`, if there is one.
// The reference holds until the next unit is built.
Unit& built(Game& game, std::string_view building_type, std::string_view line = {}, int city = 0);

// All that a run's outcome rests on, as text: two equal texts are two equal runs, whenever they were started.
std::string state_of(const Game& game);

} // namespace quorvane
