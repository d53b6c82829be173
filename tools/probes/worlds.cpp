/*
 * Tells which countries of a world have no city and how many plots rivals hold in a country, and
 * finds the game text that a probe plays on from. A numbered file is tried first. The built-in
 * game is turned into text as well, so a caller loads it the same way as a file.
 */
#include "tools/probes/worlds.h"

#include "base/files.h"
#include "base/text.h"
#include "catalogue/world.h"
#include "scene/program.h"
#include "simulation/saves/save.h"
#include "simulation/world/world.h"
#include "tools/known_games.h"
#include "tools/probes/frame.h"

#include <algorithm>

namespace quorvane {

std::vector<std::string> countries_without_cities(const Game& game) {
    std::vector<std::string> empty;
    for (const Db::CountrySpec& country : Db::COUNTRIES)
        if (std::ranges::find(game.cities, country.id, &City::country) == game.cities.end())
            empty.emplace_back(country.id);
    return empty;
}

int rival_stores_in(const Game& game, std::string_view country) {
    return static_cast<int>(std::ranges::count_if(
        game.plots, [&](const Plot& plot) { return plot.rival >= 0 && city_country(game, plot.city) == country; }));
}

std::optional<std::string> device_save(int number) {
    const std::vector<std::string> folders = values_of("--saves");
    // When --saves is given more than once, the last folder counts.
    if (!folders.empty()) {
        const Path file = path_from(folders.back()) / fill("save_%d.json", number);
        if (auto save = read_file(file)) return say("playing %s", path_text(file)), save;
        // Only the first number mentions a missing file; gaps among the later ones are passed over
        // quietly.
        if (number == 0) say("there is no %s", path_text(file));
    }
    if (number > 0) return {};
    say("playing a built-in game");
    Game game;
    found_known_game(game, "typical");
    return save_text(game);
}

} // namespace quorvane
