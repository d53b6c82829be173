/*
 * Gives fixed answers that do not depend on the game passed in. One city is reachable, rent and
 * the local economy are neutral factors of 1, and costs and upkeep are 0. Opening a city or
 * country reports false and changes nothing.
 */
#include "simulation/world.h"

namespace quorvane {

int reachable_cities(const Game&) { return 1; }
bool city_open(const Game&, int) { return {}; }
const Db::CountrySpec& country_spec(std::string_view) { return Db::COUNTRIES[""]; }
bool country_open(const Game&, std::string_view) { return {}; }
std::string_view city_country(const Game&, int) { return {}; }
double country_entry_cost(const Game&, std::string_view) { return {}; }
bool open_country(Game&, std::string_view) { return {}; }
double city_licence_cost(const Game&, int) { return {}; }
bool open_city(Game&, int) { return {}; }
double city_economy(const Game&, int) { return 1; }
std::string_view city_economy_label(const Game&, int) { return {}; }
// Meant to be multiplied with, so 1 leaves an amount as it is where 0 would wipe it out.
double plot_rent(const Game&, int) { return 1; }
double build_cost(const Game&, std::string_view, int, const Company*) { return {}; }
double unit_upkeep(const Game&, const Unit&) { return {}; }
int city_cols(const Game&, int) { return {}; }
int city_rows(const Game&, int) { return {}; }
std::string_view city_map(const Game&, int) { return {}; }
int city_of_plot(const Game&, int) { return {}; }
int city_plot_range(const Game&, int) { return {}; }
void _build_city(Game&) {}
int _migrate_world(Game&) { return {}; }
int _repair_empty_cities(Game&) { return {}; }

} // namespace quorvane
