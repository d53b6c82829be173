/*
 * Gathers how large, how high and how far raised each sprite on the map is, in tables keyed by id.
 * with_buildings joins the rows written here with one row for each building type of the catalogue,
 * so a new building brings its own numbers, while a house needs a row in this file.
 */
#include "ui/map/building_looks.h"

#include "catalogue/buildings.h"

#include <vector>

namespace quorvane {

namespace {

// The houses and estates; buildings tell their looks themselves.
constexpr SpriteScale HOUSES[] = {
    {"castle", 0.9},    {"chalet", 0.89},    {"estate_country", 0.92}, {"house_00", 0.78},     {"house_01", 0.75},
    {"house_02", 0.75}, {"house_03", 0.72},  {"house_04", 0.75},       {"house_05", 0.75},     {"house_06", 0.78},
    {"house_07", 0.72}, {"house_08", 0.72},  {"house_09", 0.72},       {"house_10", 0.72},     {"house_11", 0.72},
    {"island", 0.8},    {"manor", 0.9},      {"mansion_beverly", 0.9}, {"mansion_lake", 0.88}, {"penthouse", 0.95},
    {"rocket", 0.8},    {"townhouse", 0.91}, {"vineyard", 0.92},       {"beachhouse", 0.92},   {"ranch", 0.92},
};
constexpr SpriteLift RAISED_HOUSES[] = {{"townhouse", 0.26}};

// Each Row type has one list, filled at the first call and kept until the program ends. A second
// call with the same Row would ignore its arguments and return the first list.
template <class Row> const std::vector<Row>& with_buildings(std::span<const Row> houses, double Db::Looks::* look) {
    static const std::vector<Row> all = [&] {
        std::vector<Row> rows(houses.begin(), houses.end());
        for (const Db::BuildingSpec& type : Db::BUILDINGS) rows.push_back({type.id, type.looks.*look});
        return rows;
    }();
    return all;
}

} // namespace

// No houses are passed, so this table has rows for catalogue buildings alone.
const Table<BlockHeight> HEIGHTS(with_buildings<BlockHeight>({}, &Db::Looks::height));
const Table<SpriteScale> MODERN_SCALE(with_buildings<SpriteScale>(HOUSES, &Db::Looks::size));
const Table<SpriteLift> MODERN_LIFT(with_buildings<SpriteLift>(RAISED_HOUSES, &Db::Looks::lift));

// Twelve houses with nine green plots strewn between them; the green ones have no row in HOUSES.
const std::array<std::string_view, 21> LOCAL_TYPES = {
    "house_00",    "grove_round",    "house_01",     "house_02", "garden_orchard", "house_03", "house_04",
    "garden_pond", "house_05",       "house_06",     "house_07", "grove_pine",     "house_08", "garden_kitchen",
    "house_09",    "garden_flowers", "garden_bench", "house_10", "garden_meadow",  "house_11", "garden_hedges"};

} // namespace quorvane
