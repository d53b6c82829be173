// The world that a new game lays out: countries, cities, and the painted maps with the lattice of their plots.
#pragma once

#include "base/geometry.h"
#include "base/table.h"

#include <span>
#include <string_view>

namespace quorvane::Db {

// Plot (x, y) lies at origin + x u + y v, in fractions of the picture's width and height.
struct CityMapSpec {
    std::string_view id;
    int cols = 0;
    int rows = 0;
    double lot = 0.69; // footprint of a building on its plot
    Vec2 u;
    Vec2 v;
    Vec2 origin;
};
// In the order in which cities without a map of their own take them, by their position.
extern const Table<CityMapSpec> CITY_MAPS;

// Which map a home city is painted on.
struct CityBiome {
    std::string_view id; // the city's name
    std::string_view map;
};
extern const Table<CityBiome> CITY_BIOME;

struct CountrySpec {
    std::string_view id;
    std::string_view name;
    std::string_view short_name;
    double entry_share = 0; // of the run's goal; 0 is open from the start
    std::string_view desc;
};
extern const Table<CountrySpec> COUNTRIES;

// Of a city whose size no save tells, and the board that rivals' stores are counted by. Today's maps have 8 by 8.
inline constexpr int GRID_W = 15;
inline constexpr int GRID_H = 15;

// The smallest and largest goal that entry prices are reckoned from.
inline constexpr double COUNTRY_ENTRY_GOAL_FLOOR = 2'000'000'000;
inline constexpr double COUNTRY_ENTRY_GOAL_CAP = 25'000'000'000;

struct CitySpec {
    std::string_view name;
    std::string_view country = "usa";
    double demand = 1;
    double wealth = 1;
    double rent = 1;
    std::string_view desc;
};
constexpr std::string_view row_id(const CitySpec& city) { return city.name; }
// A city is its position; the first one is open in every run.
extern const Table<CitySpec> CITIES;

// Positions of the cities of the home country.
std::span<const int> home_cities();

} // namespace quorvane::Db
