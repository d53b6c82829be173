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

inline void found(Game& game, std::string_view difficulty = "standard", int64_t seed = 7) {
    game.difficulty = difficulty;
    new_game(game, seed);
    game.configured = true;
    game.no_autosave = true;
}

inline Game founded(std::string_view difficulty = "standard", int64_t seed = 7) {
    Game game;
    found(game, difficulty, seed);
    return game;
}

inline int free_plot(const Game& game, int from = 0) {
    const std::vector<int> free = free_plots(game);
    return *std::ranges::lower_bound(free, from);
}

// Builds for the player on the first free plot of a city, the price given. Every slot takes `line`, if there is one.
// The reference holds until the next unit is built.
inline Unit& built(Game& game, std::string_view building_type, std::string_view line = {}, int city = 0) {
    const int plot = free_plots(game, game.cities.at(static_cast<size_t>(city))).front();
    game.player().cash += build_cost(game, building_type, plot);
    const int id = build(game, building_type, plot);
    EXPECT_GE(id, 0) << building_type << ": " << build_block(game, building_type, plot);
    Unit& unit = *get_unit(game, id);
    if (!line.empty())
        for (size_t slot = 0; slot < unit.slots.size(); ++slot) assign_slot(game, id, static_cast<int>(slot), line);
    return unit;
}

// All that a run's outcome rests on, as text: two equal texts are two equal runs, whenever they were started.
inline std::string state_of(const Game& game) {
    Game timeless;
    static_cast<Run&>(timeless) = game;
    timeless.run_id.clear();
    timeless.last_played = 0;
    return save_text(timeless) + record_text(game._market_flow) + record_text(game._market_pressure);
}

} // namespace quorvane
