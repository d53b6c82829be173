// The constants of the goods economy, and what they make of a product: how much a slot makes, a shelf sells and a city
// wants in a month, and how large its market is.
#pragma once

#include "catalogue/figure.h"
#include "catalogue/products.h"

#include <array>

namespace quorvane::Db {

inline constexpr double PROD_VALUE_PER_SLOT = 700'000;  // goods a production slot makes in a month, at base price
inline constexpr double SHELF_VALUE_PER_SLOT = 600'000; // goods a shelf sells in a month at most, at shelf price
inline constexpr double DEALER_VALUE_PER_SLOT = 800'000;
inline constexpr double RETAIL_MARKUP = 1.4;     // shelf price over market price
inline constexpr double PRICE_ELASTICITY = 1.45; // exponent of a shelf's price score
inline constexpr double LABOUR_RATE = 0.15;      // share of the base price, for goods with a recipe
inline constexpr double RAW_COST_RATE = 0.8;     // the same for raw goods
inline constexpr double MARKET_QUALITY = 45;     // quality of goods bought from the market
inline constexpr double BUY_PREMIUM = 1.05;
inline constexpr double SELL_DISCOUNT = 0.92;
inline constexpr double BRAND_COST_RATE = 0.06; // reference advertising, share of market value
inline constexpr double RESEARCH_COST_RATE = 0.05;
inline constexpr double PRESSURE_GAIN = 0.2;   // how far market pressure lifts a price anchor
inline constexpr double PRESSURE_DECAY = 0.35; // share of the way pressure moves each month
inline constexpr double PRESSURE_MIN = -0.45;
inline constexpr double PRESSURE_MAX = 1.0;
inline constexpr double MARKET_DEPTH = 6;             // reference volumes that a reachable city adds to the market
inline constexpr double DEBT_AMORTISATION = 1.0 / 60; // share of the debt repaid each month
inline constexpr double ANNUAL_INTEREST = 0.085;
inline constexpr double DEPRECIATION_PER_MONTH = 0.004;
inline constexpr double STARTING_TECH = 40;
inline constexpr double WEALTH_SKEW = 0.55;    // how strongly wealth tilts demand toward dear goods
inline constexpr double DEALER_ATTRACT = 1.5;  // factor on the attraction of a dealer's shelf
inline constexpr double CONTROL_MIN = 0.5;     // a founder with less of the company than this is out
inline constexpr double ECON_REVERSION = 0.15; // monthly pull of the economy back toward 1

// Value per slot of the building types that differ from the scalars above.
extern const Table<Figure> PROD_VALUE_BY_TYPE;
extern const Table<Figure> SHELF_VALUE_BY_TYPE;

inline constexpr std::array<std::string_view, 6> RETAIL_CATS = {"Food",   "Apparel",     "Household",
                                                                "Health", "Electronics", "Auto"};
// In display order.
inline constexpr std::array<std::string_view, 9> ALL_CATS = {"Agriculture", "Mining", "Materials",   "Food", "Apparel",
                                                             "Household",   "Health", "Electronics", "Auto"};

// Demand factors of a category, January first. A category without a row sells alike all year.
struct SeasonSpec {
    std::string_view id;
    std::array<double, 12> months{};
};
extern const Table<SeasonSpec> SEASON;

// Dollars of goods that a production slot of a building type makes in a month, and that a shelf sells at most.
double slot_value(std::string_view building_type);
double shelf_value(std::string_view building_type);
// The same in units of a product. Loops over many slots pass the value, which costs no look-up.
double slot_capacity(const ProductIndex& products, int product, double value);
double slot_capacity(const ProductIndex& products, int product, std::string_view building_type = {});
double shelf_capacity(const ProductIndex& products, int product, double value);
double shelf_capacity(const ProductIndex& products, int product, std::string_view building_type = "store");
double market_value(const ProductIndex& products, int product); // dollars a month
double brand_reference(const ProductIndex& products, int product);
double research_reference(const ProductIndex& products, int product);
double reference_volume(const ProductIndex& products, int product); // units a month
double labour_cost(const ProductIndex& products, int product);      // dollars for each unit made
// Units a month that a city's consumers want, before the economy, the season and the run's rules.
double city_demand(const ProductIndex& products, int product, double demand, double wealth);
// `month` counts from 1.
double season(std::string_view cat, int month);

} // namespace quorvane::Db
