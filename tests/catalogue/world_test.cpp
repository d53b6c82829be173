#include "catalogue/buildings.h"
#include "catalogue/design.h"
#include "catalogue/people.h"
#include "catalogue/scenarios.h"
#include "catalogue/world.h"

#include <gtest/gtest.h>

#include <cmath>
#include <set>
#include <string>

namespace quorvane::Db {
namespace {

TEST(World, HomeCitiesComeFirstAndHaveTheirOwnMaps) {
    EXPECT_EQ(home_cities().size(), 10u);
    EXPECT_EQ(home_cities().back(), 9);
    for (const CityBiome& biome : CITY_BIOME) {
        EXPECT_EQ(CITIES[biome.id].country, "usa") << biome.id;
        EXPECT_TRUE(CITY_MAPS.has(biome.map)) << biome.id;
    }
    for (const CitySpec& city : CITIES) EXPECT_TRUE(COUNTRIES.has(city.country)) << city.name;
}

TEST(Buildings, EveryTypeNamedElsewhereExists) {
    for (const auto& type : RETAIL_TYPES) EXPECT_TRUE(BUILDINGS.has(type)) << type;
    for (const auto& type : LICENCED_TYPES) EXPECT_TRUE(BUILDINGS.has(type)) << type;
    for (const UtilitySpec& row : UTILITIES) EXPECT_TRUE(BUILDINGS.has(row.id)) << row.id;
    for (const SubVertical& row : SUB_VERTICALS)
        for (const auto& type : row.builds) EXPECT_TRUE(BUILDINGS.has(type)) << type;
}

// An executive's post replaces the percentage in the text by what the person delivers.
TEST(People, EveryExecutiveStatesTheNominalEffect) {
    for (const ExecutiveSpec& row : EXECUTIVES) {
        const std::string percent = std::to_string(std::lround(row.effect * 100)) + "%";
        EXPECT_NE(row.desc.find(percent), std::string_view::npos) << row.id;
    }
}

TEST(Texts, AreWrittenOnceAndFitTheirCards) {
    std::set<std::string_view> seen;
    const auto written = [&](std::string_view text, size_t shortest, size_t longest) {
        EXPECT_TRUE(seen.insert(text).second) << text;
        EXPECT_GE(text.size(), shortest) << text;
        EXPECT_LE(text.size(), longest) << text;
    };
    for (const BuildingSpec& row : BUILDINGS) written(row.desc, 47, 251);
    for (const CitySpec& row : CITIES) written(row.desc, 40, 160);
    for (const ScenarioSpec& row : SCENARIOS) written(row.desc, 40, 160);
    for (const BrandBudget& row : BRAND_BUDGETS) written(row.desc, 40, 160);
    for (const BrandStage& stage : BRAND_STAGES)
        for (const BrandPick& pick : stage.picks) written(pick.desc, 40, 160);
}

} // namespace
} // namespace quorvane::Db
