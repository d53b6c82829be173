/*
 * Makes test games whose starting state is fixed by a difficulty and a seed, and puts businesses
 * on their free plots. The price of a building is paid in before it is bought, so a poor company
 * can build too. Games are compared as save text.
 */
#include "scene.h"

namespace quorvane {

void found(Game& game, std::string_view difficulty, int64_t seed) {
    game.difficulty = difficulty;
    new_game(game, seed);
    game.configured = true;
    game.no_autosave = true;
}

Game founded(std::string_view difficulty, int64_t seed) {
    Game game;
    found(game, difficulty, seed);
    return game;
}

// Needs an ascending list and a free plot at or above `from`.
int free_plot(const Game& game, int from) {
    const std::vector<int> free = free_plots(game);
    return *std::ranges::lower_bound(free, from);
}

Unit& built(Game& game, std::string_view building_type, std::string_view line, int city) {
    const int plot = free_plots(game, game.cities.at(static_cast<size_t>(city))).front();
    game.player().cash += build_cost(game, building_type, plot);
    const int id = build(game, building_type, plot);
    EXPECT_GE(id, 0) << building_type << ": " << build_block(game, building_type, plot);
    Unit& unit = *get_unit(game, id);
    if (!line.empty())
        for (size_t slot = 0; slot < unit.slots.size(); ++slot) assign_slot(game, id, static_cast<int>(slot), line);
    return unit;
}

std::string state_of(const Game& game) {
    Game timeless;
    static_cast<Run&>(timeless) = game;
    // These two can differ between runs that played alike.
    timeless.run_id.clear();
    timeless.last_played = 0;
    return save_text(timeless);
}

} // namespace quorvane
