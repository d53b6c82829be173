#include "ui/map/building_looks.h"

namespace quorvane {

namespace {

constexpr BlockHeight heights[] = {
    {"store", 1.5},    {"factory", 2.0},      {"farm", 0.8},         {"mine", 1.7},       {"lab", 2.6},
    {"casino", 2.2},   {"dealer", 1.3},       {"ai_lab", 2.4},       {"social", 2.3},     {"agency", 1.9},
    {"hq", 3.4},       {"cafe", 0.9},         {"restaurant", 1.1},   {"spa", 1.0},        {"cinema", 1.8},
    {"bank", 2.8},     {"supermarket", 1.0},  {"mall", 2.0},         {"pharmacy", 0.9},   {"gym", 1.0},
    {"hospital", 2.6}, {"insurance", 2.4},    {"fund", 2.6},         {"apartments", 2.8}, {"office", 3.2},
    {"hotel", 3.0},    {"software", 1.6},     {"tv", 1.8},           {"warehouse", 1.2},  {"logistics", 1.0},
    {"power", 2.4},    {"construction", 1.1}, {"airport", 1.4},      {"seaport", 1.5},    {"university", 2.0},
    {"shop", 0.8},     {"workshop", 0.9},     {"smallholding", 0.6},
};

constexpr SpriteScale scales[] = {
    {"agency", 0.8},
    {"airport", 1.12},
    {"arena", 1.16},
    {"cafe", 1.13},
    {"cardnet", 0.94},
    {"casino", 0.93},
    {"castle", 0.9},
    {"chain", 0.97},
    {"chalet", 0.89},
    {"cinema", 0.92},
    {"construction", 0.97},
    {"dealer", 0.92},
    {"estate_country", 0.92},
    {"exchange", 1.04},
    {"farm", 1.04},
    {"fusion_grid", 1.05},
    {"gigafactory", 1.05},
    {"gym", 0.76},
    {"home_arcology", 1.0},
    {"hospital", 0.93},
    {"hotel", 0.93},
    {"hotel_group", 1.08},
    {"house_00", 0.78},
    {"house_01", 0.75},
    {"house_02", 0.75},
    {"house_03", 0.72},
    {"house_04", 0.75},
    {"house_05", 0.75},
    {"house_06", 0.78},
    {"house_07", 0.72},
    {"house_08", 0.72},
    {"house_09", 0.72},
    {"house_10", 0.72},
    {"house_11", 0.72},
    {"housing", 1.07},
    {"hq", 1.12},
    {"island", 0.8},
    {"lab", 0.94},
    {"logistics", 1.07},
    {"mall", 1.16},
    {"manor", 0.9},
    {"mansion_beverly", 0.9},
    {"mansion_lake", 0.88},
    {"mine", 1.06},
    {"natbank", 1.05},
    {"office", 1.07},
    {"penthouse", 0.95},
    {"pharma", 1.08},
    {"pharmacy", 0.91},
    {"power", 0.98},
    {"record_label", 1.08},
    {"resort", 1.0},
    {"rocket", 0.8},
    {"seaport", 0.94},
    {"shipping", 0.92},
    {"shop", 0.62},
    {"skyscraper", 1.12},
    {"software", 0.96},
    {"spa", 0.97},
    {"spaceco", 1.05},
    {"store", 0.85},
    {"streamer", 1.16},
    {"studio", 1.11},
    {"supermarket", 0.95},
    {"talent", 1.04},
    {"telecom", 0.93},
    {"theater", 1.08},
    {"themepark", 1.16},
    {"townhouse", 0.91},
    {"tv", 1.02},
    {"university", 0.93},
    {"vault", 1.05},
    {"vineyard", 0.92},
    {"warehouse", 0.95},
    {"workshop", 0.84},
    {"beachhouse", 0.92},
    {"ranch", 0.92},
};

constexpr SpriteLift lifts[] = {
    {"colony", 0.18}, {"townhouse", 0.26}, {"workshop", 0.14}, {"spa", 0.14},    {"pharmacy", 0.12},
    {"cafe", 0.1},    {"casino", 0.08},    {"bank", 0.06},     {"resort", 0.16},
};

} // namespace

const Table<BlockHeight> HEIGHTS(heights);
const Table<SpriteScale> MODERN_SCALE(scales);
const Table<SpriteLift> MODERN_LIFT(lifts);

const std::array<std::string_view, 21> LOCAL_TYPES = {
    "house_00",    "grove_round",    "house_01",     "house_02", "garden_orchard", "house_03", "house_04",
    "garden_pond", "house_05",       "house_06",     "house_07", "grove_pine",     "house_08", "garden_kitchen",
    "house_09",    "garden_flowers", "garden_bench", "house_10", "garden_meadow",  "house_11", "garden_hedges"};

} // namespace quorvane
