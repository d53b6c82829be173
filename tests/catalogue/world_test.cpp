/*
 * Holds the catalogue's tables against each other and against their own texts, so that a bad row
 * fails a test with a hint on how to mend it. Rows name cities, countries, maps and building types
 * by id, and the tests look these ids up in the tables they point to. Others compare figures with
 * the words that players read, or measure the texts.
 */
#include "catalogue/assignment.h"
#include "catalogue/buildings.h"
#include "catalogue/corporate.h"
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

TEST(World, home_cities_come_first_and_have_their_own_maps) {
    EXPECT_EQ(home_cities().size(), CITY_BIOME.size()) << "Give each home city a row in CITY_BIOME.";
    // The last index plus one equals the count when the home cities stand at 0, 1, 2 and so on.
    // Home cities at 0, 1 and 3 would give 4 against 3.
    EXPECT_EQ(home_cities().back() + 1, std::ssize(home_cities())) << "A city abroad stands before a home city.";
    for (const CityBiome& biome : CITY_BIOME) {
        EXPECT_EQ(CITIES[biome.id].country, "usa") << biome.id;
        EXPECT_TRUE(CITY_MAPS.has(biome.map)) << biome.id;
    }
    for (const CitySpec& city : CITIES) EXPECT_TRUE(COUNTRIES.has(city.country)) << city.name;
}

TEST(Buildings, every_row_tells_its_building_whole) {
    // Ids and names go into one set, so a building's name must also differ from the ids seen so
    // far.
    std::set<std::string_view> seen;
    const ProductIndex products;
    for (const BuildingSpec& row : BUILDINGS) {
        SCOPED_TRACE(row.id);
        EXPECT_TRUE(seen.insert(row.id).second) << "Two rows have this id: give one of them another.";
        EXPECT_TRUE(seen.insert(row.name).second) << "Two buildings have this name.";
        EXPECT_TRUE(!row.short_name.empty() && row.short_name.size() <= 8) << "Give it a .short_name for chips.";
        EXPECT_TRUE(BUILD_CATS.has(row.cat)) << "Nobody can build it: set .cat to one of CATEGORIES.";
        EXPECT_TRUE(row.cost > 0 && row.upkeep > 0) << "Set .cost and .upkeep.";
        EXPECT_NE(row.kind, Kind::NONE) << "It does nothing: set its .kind.";
        // Comparing two truths tests both directions: works with slots fail, and so does another
        // kind without them. The checks on CORP_LINES and revenue work in the same way.
        EXPECT_EQ(row.slots == 0, row.kind == Kind::WORKS) << "Only works have no .slots.";
        EXPECT_EQ(row.kind == Kind::CORPORATE, CORP_LINES.has(row.id))
            << "A corporate building has a book in CORP_LINES.";
        EXPECT_EQ(row.revenue > 0, row.kind == Kind::WORKS || row.kind == Kind::CORPORATE)
            << "Set .revenue for works and corporate buildings, and for no others.";
        // What an agency and a cinema offer only a run knows.
        const bool by_catalogue = row.slots > 0 && row.kind != Kind::AGENCY && row.kind != Kind::CINEMA;
        EXPECT_EQ(!assignable(products, row.id).empty(), by_catalogue)
            << "Nothing fits its slots: a maker needs .makes, a shop .sells what exists, a service business .picks.";
    }
}

// Owners read of a gift in the words of the row, and get its figures.
TEST(Buildings, every_gift_is_as_large_as_its_text_says) {
    for (const BuildingSpec& row : BUILDINGS) {
        const Giving& gives = row.gives;
        if (gives.what == Gift::NONE || gives.what == Gift::SHARE_SPREAD) continue;
        // Writes a figure as the texts do: an amount below 1 is a share, so 0.05 becomes "5%",
        // while 3 becomes "3".
        const auto said = [](double amount) {
            return amount < 1 ? std::to_string(std::lround(amount * 100)) + "%" : std::to_string(std::lround(amount));
        };
        EXPECT_NE(row.bonus.find(said(gives.each)), std::string_view::npos) << row.id << " gives " << said(gives.each);
        const size_t most = row.bonus.find("max ");
        // A text without "max " names no upper limit, so there is nothing more to compare.
        if (most == std::string_view::npos) continue;
        // The 4 steps over "max ", and the limit has to follow at once: for a most of 0.2 the text
        // must go on with "20%".
        EXPECT_TRUE(row.bonus.substr(most + 4).starts_with(said(gives.most))) << row.id << " " << said(gives.most);
    }
}

TEST(Buildings, subsidiaries_build_what_exists) {
    for (const SubVertical& row : SUB_VERTICALS)
        for (const auto& type : row.builds) EXPECT_TRUE(BUILDINGS.has(type)) << type;
}

// An executive's post replaces the percentage in the text by what the person delivers.
TEST(People, every_executive_states_the_nominal_effect) {
    for (const ExecutiveSpec& row : EXECUTIVES) {
        // Rounding comes before to_string, which would write a double with its decimals.
        const std::string percent = std::to_string(std::lround(row.effect * 100)) + "%";
        EXPECT_NE(row.desc.find(percent), std::string_view::npos) << row.id;
    }
}

TEST(Texts, are_written_once_and_fit_their_cards) {
    // One set serves all the tables below, so a building and a city may not share a text either.
    // The length is counted in bytes, and the longest allowed still passes.
    std::set<std::string_view> seen;
    const auto written = [&](std::string_view text, size_t longest) {
        EXPECT_TRUE(seen.insert(text).second) << text;
        EXPECT_LE(text.size(), longest) << text;
    };
    for (const BuildingSpec& row : BUILDINGS) written(row.desc, 251);
    for (const CitySpec& row : CITIES) written(row.desc, 160);
    for (const ScenarioSpec& row : SCENARIOS) written(row.desc, 160);
    for (const BrandBudget& row : BRAND_BUDGETS) written(row.desc, 160);
    for (const BrandStage& stage : BRAND_STAGES)
        for (const BrandPick& pick : stage.picks) written(pick.desc, 160);
}

} // namespace
} // namespace quorvane::Db
