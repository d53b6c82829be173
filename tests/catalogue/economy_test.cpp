/*
 * Known results of the economy formulas are pinned for a few products, from everyday bread to a
 * single very dear car, so that a changed figure shows up as a changed outcome. All tests read one
 * shared index of the bare catalogue and none alters it.
 */
#include "catalogue/economy.h"

#include <gtest/gtest.h>

#include <cmath>

namespace quorvane::Db {
namespace {

// Const and without inventions, so the order in which the tests run makes no difference.
const ProductIndex PRODUCTS_OF_RUN;
int id(std::string_view text) { return PRODUCTS_OF_RUN.find(text); }

// What the figures of the catalogue come to, so that whoever changes one sees what becomes of it.
constexpr const char* MEANT = "If a figure of catalogue/economy.h or a product's row was changed on purpose, write the "
                              "new result here";

TEST(Economy, values_a_product_as_its_market_does) {
    SCOPED_TRACE(MEANT);
    struct Case {
        std::string_view product;
        double market, brand, research, volume, labour;
    };
    // Brand is 6 % of the market and research 5 %, but at least 40,000: bread gives 39,935 and is
    // raised, car gives 75,600. Bread's market is 228,200 units at 3.5. The volume of hyper is
    // held at 1 although its market comes from fewer units. Labour is 15 % of the price, except
    // for wheat.
    const Case cases[] = {
        {"bread", 798'700, 47'922, 40'000, 228'200, 0.525},   {"car", 1'512'000, 90'720, 75'600, 126, 1800},
        {"hyper", 352'800, 21'168, 40'000, 1, 63'000},        {"engine", 700'000, 42'000, 40'000, 233.333, 450},
        {"wheat", 700'000, 42'000, 40'000, 466'666.667, 1.2},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.product);
        const int product = id(c.product);
        EXPECT_NEAR(market_value(PRODUCTS_OF_RUN, product), c.market, 0.01);
        EXPECT_NEAR(brand_reference(PRODUCTS_OF_RUN, product), c.brand, 0.01);
        EXPECT_NEAR(research_reference(PRODUCTS_OF_RUN, product), c.research, 0.01);
        EXPECT_NEAR(reference_volume(PRODUCTS_OF_RUN, product), c.volume, 0.01);
        EXPECT_NEAR(labour_cost(PRODUCTS_OF_RUN, product), c.labour, 1e-9);
    }
}

TEST(Economy, capacity_depends_on_the_building) {
    SCOPED_TRACE(MEANT);
    EXPECT_NEAR(slot_capacity(PRODUCTS_OF_RUN, id("bread"), "factory"), 200'000, 0.01);
    EXPECT_NEAR(slot_capacity(PRODUCTS_OF_RUN, id("bread"), "workshop"), 137'142.86, 0.01);
    EXPECT_NEAR(slot_capacity(PRODUCTS_OF_RUN, id("corn"), "smallholding"), 100'000, 0.01);
    EXPECT_NEAR(shelf_capacity(PRODUCTS_OF_RUN, id("bread")), 122'448.98, 0.01);
    EXPECT_NEAR(shelf_capacity(PRODUCTS_OF_RUN, id("car"), "store"), 35.714, 0.001);
    EXPECT_NEAR(shelf_capacity(PRODUCTS_OF_RUN, id("car"), "dealer"), 47.619, 0.001);
}

TEST(Economy, rich_cities_want_more_of_dear_goods) {
    SCOPED_TRACE(MEANT);
    EXPECT_NEAR(city_demand(PRODUCTS_OF_RUN, id("bread"), 1, 1.05), 165'119, 1);
    // At a wealth of 1 the tilt is a power of 1, so the plain demand comes out exactly.
    EXPECT_EQ(city_demand(PRODUCTS_OF_RUN, id("bread"), 1, 1), 163'000);
    // City shoppers do not buy engines, whatever the size and wealth of the city.
    EXPECT_EQ(city_demand(PRODUCTS_OF_RUN, id("engine"), 1.2, 1.5), 0);
    // Beyond a price of about 63,000 the tilt grows no further.
    EXPECT_NEAR(city_demand(PRODUCTS_OF_RUN, id("hyper"), 2, 1.6), 0.6 * 2 * std::pow(1.6, 1.045), 1e-9);
}

TEST(Economy, seasons_read_the_nearest_month_and_otherwise_one) {
    EXPECT_EQ(season("Electronics", 12), 1.6);
    // Month 13 reads as 12 and month 0 as 1, so a month out of range never reads beyond the
    // figures.
    EXPECT_EQ(season("Electronics", 13), 1.6);
    EXPECT_EQ(season("Food", 0), 0.95);
    EXPECT_EQ(season("Health", 7), 1);
}

} // namespace
} // namespace quorvane::Db
