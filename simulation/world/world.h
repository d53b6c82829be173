// The world of cities, plots and countries: what is open for trade, what it costs to open, and what a place is worth.
#pragma once

#include "catalogue/world.h"
#include "simulation/state/game.h"

#include <string_view>
#include <vector>

namespace quorvane {

// How many cities lie in open countries; at least 1.
int reachable_cities(const Game& game);
bool city_open(const Game& game, int city);
const Db::CountrySpec& country_spec(std::string_view id);
bool country_open(const Game& game, std::string_view id);
std::string_view city_country(const Game& game, int city);
double country_entry_cost(const Game& game, std::string_view id);
bool open_country(Game& game, std::string_view id);
double city_licence_cost(const Game& game, int city);
int cheapest_closed_city(const Game& game); // of those that a licence opens; -1 for none
bool open_city(Game& game, int city);

// The local business cycle, around 1.
double city_economy(const Game& game, int city);
std::string_view city_economy_label(const Game& game, int city);

// Where nothing stands: everywhere, in one city, or wherever the player may trade.
std::vector<int> free_plots(const Game& game);
std::vector<int> free_plots(const Game& game, const City& city);
std::vector<int> open_plots(const Game& game);
int cheapest_plot(const Game& game); // of those where the player may trade; -1 where none is free
bool has_free_plots(const Game& game, int at_least);
double plot_rent(const Game& game, int plot);
// For the player's company when no other is named.
double build_cost(const Game& game, std::string_view building_type, int plot, const Company* who = nullptr);
// A month, before any discount: of a building that would stand there, and of a unit.
double upkeep_at(const Game& game, const Db::BuildingSpec& building, int plot);
double unit_upkeep(const Game& game, const Unit& unit);

int city_cols(const Game& game, int city);
int city_rows(const Game& game, int city);
std::string_view city_map(const Game& game, int city);
int city_of_plot(const Game& game, int plot);
int city_plot_range(const Game& game, int city);

// Where a unit stands. One that an edited save left without a plot trades in the first city.
inline const Plot& plot_of(const Game& game, const Unit& unit) {
    static const Plot nowhere;
    return unit.plot < 0 ? nowhere : game.plots[static_cast<size_t>(unit.plot)];
}
inline const City& city_of(const Game& game, const Unit& unit) {
    return game.cities[static_cast<size_t>(plot_of(game, unit).city)];
}

// Also added later, to a save that lacks them.
bool is_foreign(const Db::CitySpec& city);
void _append_foreign_city(Game& game, int catalogue_city);

// Lays out the cities and plots of a new run.
void _build_city(Game& game);

} // namespace quorvane
