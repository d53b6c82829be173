#include "tools/probes/worlds.h"

#include "base/files.h"
#include "base/text.h"
#include "catalogue/world.h"
#include "scene/program.h"
#include "simulation/saves/save.h"
#include "simulation/world/world.h"
#include "tools/known_games.h"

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
    if (const std::vector<std::string> folder = values_of("--saves"); !folder.empty())
        if (auto save = read_file(path_from(folder.back()) / fill("save_%d.json", number))) return save;
    if (number > 0) return {};
    Game game;
    found_known_game(game, "typical");
    return save_text(game);
}

} // namespace quorvane
