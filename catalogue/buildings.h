// Every kind of business that can stand on a plot: what it costs, what it runs on, and where and at what premium it is
// offered.
#pragma once

#include "base/colour.h"
#include "base/short_list.h"
#include "base/table.h"

#include <array>
#include <span>
#include <string_view>

namespace quorvane::Db {

struct BuildingSpec {
    std::string_view id;
    std::string_view name;
    std::string_view short_name;
    double cost = 0;
    double upkeep = 0; // a month
    int slots = 0;
    Colour tint;
    std::string_view desc;
};
extern const Table<BuildingSpec> BUILDINGS;

// Every building type once, as lists and filters show them.
extern const std::span<const std::string_view> BUILD_ORDER;

struct BuildCat {
    std::string_view name;
    ShortList<std::string_view, 19> types;
};
constexpr std::string_view row_id(const BuildCat& cat) { return cat.name; }
extern const Table<BuildCat> BUILD_CATS;

// The businesses whose slots are shelves; nothing else makes a type a shop.
inline constexpr std::array<std::string_view, 6> RETAIL_TYPES = {"store", "dealer",   "supermarket",
                                                                 "mall",  "pharmacy", "shop"};
bool is_retail_type(std::string_view building_type);

// The businesses whose slots turn inputs and wages into stock.
inline constexpr std::array<std::string_view, 5> PRODUCING_TYPES = {"farm", "mine", "factory", "workshop",
                                                                    "smallholding"};
bool is_producing_type(std::string_view building_type);

// The venues of which every further one costs more to open.
inline constexpr std::array<std::string_view, 8> LICENCED_TYPES = {"casino",   "cinema",     "spa",  "gym",
                                                                   "hospital", "restaurant", "cafe", "hotel"};
bool is_licenced_type(std::string_view building_type);
inline constexpr double EXPANSION_PREMIUM = 0.35; // for each one the company already owns
inline constexpr double EXPANSION_CAP = 2.4;      // the highest factor

// Base price of the first, second and third city licensed beyond those open at the start.
inline constexpr std::array<double, 3> CITY_LICENCES = {100'000'000, 500'000'000, 1'000'000'000};
// Home cities that a new world holds closed, ready to be licensed.
inline constexpr int EXPANSION_CITIES = 3;

// What a subsidiary's chief executive builds, in turn; repeats are meant.
struct SubVertical {
    std::string_view name;
    std::array<std::string_view, 3> builds;
};
constexpr std::string_view row_id(const SubVertical& vertical) { return vertical.name; }
extern const Table<SubVertical> SUB_VERTICALS;

// What a building's take grows with.
enum class Scale { FLAT, DEMAND, WEALTH, UNITS };

// The monthly take of businesses that sell no products: whole for those without slots, and the base that a corporate
// building's lines are shares of.
struct UtilitySpec {
    std::string_view id;
    double revenue = 0;
    Scale scale = Scale::FLAT;
    std::string_view bonus; // what owning one does for the rest of the company
};
extern const Table<UtilitySpec> UTILITIES;

// Units a company must own for the units scale to be 1.
inline constexpr double CORP_UNITS_NORM = 40;

} // namespace quorvane::Db
