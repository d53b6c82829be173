/*
 * Turns a product's base price, consumer demand and recipe into the monthly figures that the
 * economy runs on: capacities in units, market size, reference spending, labour cost and the
 * demand of a city. Capacity starts from dollars per slot for a building type and is divided by a
 * price, the base price for production and the marked-up price for shelves. Market value is the
 * root of the reference figures, so a change to it moves advertising, research and volume
 * together. The functions keep no state, and floors keep divisors above zero and references above
 * a minimum.
 */
#include "catalogue/economy.h"

#include <algorithm>
#include <cmath>

namespace quorvane::Db {

// category, {January…December}
constexpr SeasonSpec SEASON_ROWS[] = {
    {"Food", {0.95, 0.95, 1, 1, 1.05, 1.1, 1.15, 1.1, 1, 0.95, 0.95, 1.05}},
    {"Apparel", {0.85, 0.8, 0.9, 1, 1, 0.95, 0.9, 1.05, 1.1, 1.05, 1.25, 1.35}},
    {"Household", {1, 0.95, 1, 1.05, 1.05, 1, 0.95, 0.95, 1.05, 1, 1.05, 1.1}},
    {"Electronics", {0.85, 0.8, 0.85, 0.9, 0.95, 1, 0.95, 1.05, 1, 1.05, 1.35, 1.6}},
    {"Auto", {0.9, 0.9, 1.05, 1.1, 1.1, 1.05, 1, 1, 1.05, 1, 0.95, 0.9}},
};
// Twelve factors need not average 1, so a row can also raise a category's yearly sales: those of
// Electronics add up to 12.35, those of Auto to 12.0. Health sells to consumers but has no row,
// and so sells evenly.
constinit const Table<SeasonSpec> SEASON{SEASON_ROWS};

// A type without a positive figure of its own falls back to PROD_VALUE_PER_SLOT, 700'000. A row of
// 0 therefore cannot express a building that makes nothing.
double slot_value(std::string_view building_type) {
    const double value = PROD_VALUE_BY_TYPE[building_type].value;
    return value > 0 ? value : PROD_VALUE_PER_SLOT;
}

// Falls back in the same way, to 600'000, and the figure is in shelf prices, so it must be divided
// by a marked-up price and not by the base price.
double shelf_value(std::string_view building_type) {
    const double value = SHELF_VALUE_BY_TYPE[building_type].value;
    return value > 0 ? value : SHELF_VALUE_PER_SLOT;
}

double slot_capacity(const ProductIndex& products, int product, double value) {
    // At a base price of 70, a slot worth 700'000 makes 10'000 units. The floor of one cent keeps
    // the result finite for a product priced at 0.
    return value / std::max(products[product].base, 0.01);
}

// Looks the type up on each call; the default empty type is meant for a slot of no particular
// building.
double slot_capacity(const ProductIndex& products, int product, std::string_view building_type) {
    return slot_capacity(products, product, slot_value(building_type));
}

double shelf_capacity(const ProductIndex& products, int product, double value) {
    // The markup belongs in the divisor because `value` counts goods at shelf price: 600'000 at a
    // base price of 100 is 600'000 / 140, about 4'286 units. Dividing by the base price alone
    // would overstate sales by 40%.
    return value / std::max(products[product].base * RETAIL_MARKUP, 0.01);
}

double shelf_capacity(const ProductIndex& products, int product, std::string_view building_type) {
    return shelf_capacity(products, product, shelf_value(building_type));
}

// Consumer goods are valued at shelf price: a demand of 20'000 at a base price of 50 gives 20'000
// * 50 * 1.4 = 1'400'000. Goods that consumers do not buy, such as intermediates, have no demand
// to multiply, so one slot's output of 700'000 stands in; a zero here would drag every reference
// below down to its floor.
double market_value(const ProductIndex& products, int product) {
    const Product& spec = products[product];
    return spec.demand > 0 ? spec.demand * spec.base * RETAIL_MARKUP : PROD_VALUE_PER_SLOT;
}

// The floor takes over below a market of 200'000, since 6% of that is 12'000. A product without
// consumer demand lands above it, at 42'000.
double brand_reference(const ProductIndex& products, int product) {
    return std::max(12'000.0, market_value(products, product) * BRAND_COST_RATE);
}

// This floor binds much sooner, below a market of 800'000. A product without consumer demand would
// come to 35'000 and is lifted to 40'000.
double research_reference(const ProductIndex& products, int product) {
    return std::max(40'000.0, market_value(products, product) * RESEARCH_COST_RATE);
}

// The value includes the shelf markup but the divisor does not, so a consumer product with a
// demand of 20'000 has a reference volume of 28'000. The floor of 1 lets callers divide by the
// result.
double reference_volume(const ProductIndex& products, int product) {
    return std::max(1.0, market_value(products, product) / std::max(products[product].base, 0.01));
}

// An empty recipe marks raw goods, whose whole cost of making is this one rate. At a base price of
// 50 a raw unit costs 40, while a unit with a recipe costs 7.50 on top of its inputs.
double labour_cost(const ProductIndex& products, int product) {
    const Product& spec = products[product];
    return spec.base * (spec.inputs.empty() ? RAW_COST_RATE : LABOUR_RATE);
}

double city_demand(const ProductIndex& products, int product, double demand, double wealth) {
    const Product& spec = products[product];
    // Written as a negated comparison so that a demand that is not a number also ends as 0 and
    // does not spread into the totals.
    if (!(spec.demand > 0)) return 0;
    // Wealth of 1 leaves demand alone, whatever the exponent. With a demand of 20'000, a city
    // factor of 0.5, wealth of 1.2 and an exponent of 1, the city wants 12'000 units; a negative
    // exponent would make richer cities want less.
    return spec.demand * demand * std::pow(wealth, spec.wealth_exponent);
}

double season(std::string_view cat, int month) {
    // The index is asked for first because an unknown category must count as 1. The months of an
    // empty row are all 0, and reading them would stop the category's sales altogether.
    const int row = SEASON.index(cat);
    // Clamping sends month 0 or less to January and 13 or more to December; it does not wrap round
    // the year, so callers reduce a running month count themselves.
    return row < 0 ? 1 : SEASON.at(static_cast<size_t>(row)).months[static_cast<size_t>(std::clamp(month - 1, 0, 11))];
}

} // namespace quorvane::Db
