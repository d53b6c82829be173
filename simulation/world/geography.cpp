// How the map comes about: home cities by the run's own chance, foreign ones by dice that give the same city whenever
// it is added.
#include "base/hash.h"
#include "base/text.h"
#include "catalogue/buildings.h"
#include "simulation/world/world.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// A city with a map of its own keeps it; the others take the catalogue's maps in turn by position,
// starting over after the last.
std::string_view map_for(std::string_view city, int position) {
    if (const Db::CityBiome& biome = Db::CITY_BIOME[city]; !biome.map.empty()) return biome.map;
    return Db::CITY_MAPS.at(static_cast<size_t>(position) % Db::CITY_MAPS.size()).id;
}

City blank_city(const Game& game, const Db::CitySpec& spec, int map_position) {
    City city;
    city.name = spec.name;
    city.country = spec.country;
    city.desc = spec.desc;
    city.demand = spec.demand;
    city.wealth = spec.wealth;
    city.rent = spec.rent;
    // Holds only if this city's plots are the next to be appended, so lay_out must follow before
    // another city is begun.
    city.first_plot = static_cast<int>(game.plots.size());
    city.map = map_for(spec.name, map_position);
    city.cols = Db::CITY_MAPS[city.map].cols;
    city.rows = Db::CITY_MAPS[city.map].rows;
    return city;
}

// Appends the city with its plots, busiest in the centre; `jitter` gives each plot its own touch of traffic.
template <class Jitter> void lay_out(Game& game, City city, Jitter&& jitter) {
    // Read before the city is appended, so it is the index the city is about to get, and its plots
    // can already point to it.
    const int position = static_cast<int>(game.cities.size());
    const double mid_x = (city.cols - 1) / 2.0;
    const double mid_y = (city.rows - 1) / 2.0;
    // The distance from the centre to a corner, which makes `away` run from 0 to 1. The lower
    // limit prevents dividing by 0 on a grid of a single plot.
    const double corner = std::max(std::hypot(mid_x, mid_y), 0.001);
    for (int i = 0; i < city.plot_count(); ++i) {
        const double away = std::hypot(i % city.cols - mid_x, i / city.cols - mid_y) / corner;
        Plot plot;
        // Falls from 1.65 in the centre to 0.55 in a corner, before jitter. On a 5 by 5 grid, plot
        // 7 is in column 2 and row 1, one step from the centre: 1 / 2.83 is 0.35 away, which gives
        // about 1.26.
        plot.set_traffic(1.65 + (0.55 - 1.65) * away + jitter(i));
        plot.city = position;
        game.plots.push_back(std::move(plot));
    }
    game.cities.push_back(std::move(city));
}

void add_home_city(Game& game, int catalogue_city, bool open) {
    const int position = static_cast<int>(game.cities.size());
    City city = blank_city(game, Db::CITIES.at(static_cast<size_t>(catalogue_city)), position);
    // These three draws and then one per plot come from the run's generator, so their order is
    // part of what a run's map looks like.
    city.demand *= game._rng.uniform(0.88, 1.14);
    city.wealth *= game._rng.uniform(0.92, 1.09);
    city.rent *= game._rng.uniform(0.9, 1.12);
    city.open = open;
    lay_out(game, std::move(city), [&](int) { return game._rng.uniform(-0.12, 0.12); });
}

} // namespace

bool is_foreign(const Db::CitySpec& city) { return city.country != "usa"; }

void _append_foreign_city(Game& game, int catalogue_city) {
    const Db::CitySpec& spec = Db::CITIES.at(static_cast<size_t>(catalogue_city));
    // The city's figures come from a hash of its name and this seed, not from draws that would
    // depend on how many came before.
    const int64_t seed = game._rng.signed_seed();
    const uint32_t hash = stable_hash(fill("city:%s:%d", spec.name, seed));
    // Takes the catalogue number, not the place in the game's list, so the map too is the same
    // whenever the city is added.
    City city = blank_city(game, spec, catalogue_city);
    // Each line uses a fresh part of the hash, as 486 is 27 * 18, and spans the same range as for
    // home cities. A hash of 1000 gives 1, 1 and 2, so the factors are 0.89, 0.93 and 0.92.
    city.demand *= 0.88 + hash % 27 / 100.0;
    city.wealth *= 0.92 + hash / 27 % 18 / 100.0;
    city.rent *= 0.9 + hash / 486 % 23 / 100.0;
    city.open = false;
    lay_out(game, std::move(city), [&](int plot) {
        const uint32_t dice = stable_hash(fill("plot:%s:%d:%d", spec.name, plot, seed));
        // Gives -0.12 to 0.12 in steps of 0.01. The cast comes before the subtraction because an
        // unsigned number would wrap round below 0.
        return (static_cast<int>(dice % 25) - 12) / 100.0;
    });
    // Makes reachable_cities count again, as the new city may lie in an open country.
    game._reachable_cities = -1;
}

void _build_city(Game& game) {
    game.cities.clear();
    game.plots.clear();
    game._reachable_cities = -1;
    const int open = std::clamp(game.rules.cities(), 1, static_cast<int>(Db::CITIES.size()));

    std::vector<int> pool;
    for (const int city : Db::home_cities()) {
        const std::string_view name = Db::CITIES.at(static_cast<size_t>(city)).name;
        const auto& banned = game.banned_cities;
        // City 0 stays out of the pool because it is always added first; a ban on it has no
        // effect.
        if (city > 0 && std::find(banned.begin(), banned.end(), name) == banned.end()) pool.push_back(city);
    }
    // Shuffles the pool by swapping each entry, from the last down, with one drawn from those up
    // to it.
    for (int i = static_cast<int>(pool.size()) - 1; i >= 1; --i) {
        const int j = game._rng.whole(0, i);
        std::swap(pool[static_cast<size_t>(i)], pool[static_cast<size_t>(j)]);
    }

    // City 0 takes one of the open places, hence the -1. With 3 open, the first two from the pool
    // open as well and the rest wait for a licence.
    const size_t chosen = std::min(pool.size(), static_cast<size_t>(open - 1 + Db::EXPANSION_CITIES));
    add_home_city(game, 0, true);
    for (size_t i = 0; i < chosen; ++i) add_home_city(game, pool[i], static_cast<int>(i) + 1 < open);
    // Foreign cities follow the home ones, so the home cities keep the lowest indices.
    for (int i = 0; i < static_cast<int>(Db::CITIES.size()); ++i)
        if (is_foreign(Db::CITIES.at(static_cast<size_t>(i)))) _append_foreign_city(game, i);
}

} // namespace quorvane
