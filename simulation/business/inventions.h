// Products of the player's own: designed on top of one that people already buy, half a year in development, and sold
// like any other from then on.
#pragma once

#include "simulation/state/game.h"

#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

double invention_cost(const Game& game);
bool can_invent(const Game& game);
int brand_taps(std::string_view budget);
// The products that may serve as a base, as text ids.
std::vector<std::string_view> brandable_ids(const Game& game);

// What a design makes of its base product: multipliers, and the figures that follow from them.
struct BrandScore {
    double price = 1;
    double inputs = 1;
    double demand = 1;
    double craft = 1;
    double brand = 1;
    double paint = 0.85;
    double pivot = 0.42;
    std::string base_pid;
    double sell = 1;
    double unit_cost = 0;
    double margin = 1;
    int verdict = 1; // 1 to 10
};
BrandScore score_brand(const Game& game, std::string_view base, const DesignPlan& picks);

// The new product's id, or "" when refused.
std::string invent_product(Game& game, std::string_view name, std::string_view base, const DesignPlan& picks);
// What the product index keeps of an invention; also for those that a save brings back.
void register_invention(Game& game, const Invention& invention);

// Null where there is none.
const Invention* invention_of(const Game& game, std::string_view product);
bool invention_ready(const Game& game, const Invention& invention);
// Tells of those whose development ends with the month.
void _tick_inventions(Game& game);

// Whether the player owns a business of the kind that makes such goods.
bool owns_maker(const Game& game, std::string_view source);
// What there is to do where nothing makes a product that businesses of this kind make.
std::string line_wanted(const Game& game, std::string_view source);

// This month's trade in a product over the player's own units.
struct ProductSales {
    double units = 0;
    double revenue = 0;
    double made = 0;
    int shelves = 0;
    int cities = 0; // where these stand
    int lines = 0;  // other slots that hold it
};
ProductSales product_sales(const Game& game, std::string_view product);

} // namespace quorvane
