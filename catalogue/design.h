// Designing a product of one's own, licensing it, and changing the company's name.
#pragma once

#include "base/colour.h"
#include "base/table.h"

#include <array>
#include <string_view>

namespace quorvane::Db {

struct BrandPick {
    std::string_view key;
    std::string_view name;
    double quality = 0; // how much it adds to how good the product is
    double want = 0;    // and to how many people want it
    std::string_view desc;
};

struct BrandStage {
    std::string_view key;
    std::string_view name;
    std::string_view ask;
    std::array<BrandPick, 3> picks;
};
constexpr std::string_view row_id(const BrandStage& stage) { return stage.key; }
extern const Table<BrandStage> BRAND_STAGES;

struct BrandBudget {
    std::string_view key;
    std::string_view name;
    double cost = 1; // weight on the cost of materials
    int taps = 5;    // units of attention that a plan may place
    std::string_view desc;
};
constexpr std::string_view row_id(const BrandBudget& budget) { return budget.key; }
// An unknown budget costs 1 and gives 5 taps, as its empty row says.
extern const Table<BrandBudget> BRAND_BUDGETS;

// The colours in which a design can be kept; the first is that of a plan that names none.
struct BrandInk {
    std::string_view key;
    Colour colour;
};
constexpr std::string_view row_id(const BrandInk& ink) { return ink.key; }
extern const Table<BrandInk> BRAND_INKS;
// Base products whose whole picture would take the ink; nothing paints yet.
inline constexpr std::array<std::string_view, 9> BRAND_PAINT_FULL = {
    "coupe", "sports", "exotic", "hyper", "motorbike", "toys", "handbag", "biscuits", "pasta"};

inline constexpr double BRAND_QUALITY_BITE = 0.85; // strength of a plan's quality on craft
inline constexpr double BRAND_WANT_BITE = 0.7;     // strength of its appeal on demand
inline constexpr double BRAND_START = 12;          // brand regard of a new invention
inline constexpr double INVENT_COST_SHARE = 0.22;  // of a year's revenue
inline constexpr double INVENT_COST_MIN = 750'000;
inline constexpr int INVENT_MONTHS = 6;
inline constexpr double LICENCE_ROYALTY = 0.14;   // share of a licensee's sales
inline constexpr double LICENCE_SIGNING = 0.8;    // share of a year's royalties, paid up front
inline constexpr double REBRAND_COST_SHARE = 0.3; // of a year's revenue
inline constexpr double REBRAND_COST_MIN = 18'000'000;
inline constexpr double REBRAND_BRAND_KEEP = 0.7;
inline constexpr int REBRAND_COOLDOWN = 12; // months
inline constexpr int COMPANY_NAME_MAX = 22; // characters

} // namespace quorvane::Db
