// The collectible pieces that the founder buys with personal cash, and the categories that order them in the shop.
#pragma once

#include "base/table.h"

#include <array>
#include <string_view>

namespace quorvane::Db {

// What an owned piece, or a member of the household, lends the player's company.
enum class Perk { NONE, STANDING, BRAND, DEALS, UPKEEP, CREDIT };

constexpr std::string_view perk_label(Perk perk) {
    switch (perk) {
    case Perk::STANDING:
        return "Standing";
    case Perk::BRAND:
        return "Consumer regard";
    case Perk::DEALS:
        return "Deal access";
    case Perk::UPKEEP:
        return "Cheaper operations";
    case Perk::CREDIT:
        return "Cheaper credit";
    case Perk::NONE:
        break;
    }
    return "";
}

// The most that all pieces together do for the company. The interest rate and event cards stop earlier, talks with a
// rival later, each by itself.
struct PerkCap {
    Perk perk = Perk::NONE;
    double most = 0;
};
inline constexpr std::array<PerkCap, 5> PERK_CAPS{{
    {Perk::BRAND, 100},
    {Perk::CREDIT, 0.35},
    {Perk::DEALS, 0.13},
    {Perk::UPKEEP, 0.25},
    {Perk::STANDING, 0.55},
}};

// One piece of the collection; cars have rows of the same shape.
struct LuxurySpec {
    std::string_view id;
    std::string_view category;
    std::string_view name;
    double cost = 0;
    Perk effect = Perk::NONE;
    double power = 0;       // points of regard for BRAND, a fraction for every other perk
    double hold = 0.7;      // share of its value that a sale pays
    double appreciates = 0; // monthly drift of the value's logarithm
    double vol = 0;         // monthly deviation of that drift; 0 draws no random number
    std::string_view desc;
    double s = 0.12;      // furniture: drawn width as a share of the room's
    bool retired = false; // no longer sold, still owned by those who have it
};

// In the shop's order; what is on sale is every row that is not retired, then the cars.
extern const Table<LuxurySpec> LUXURIES;

inline constexpr std::array<std::string_view, 14> LUXURY_CAT_ORDER{
    "Homes",   "Furniture",    "Cars",    "Sea & Air", "Watches",    "Jewelry",     "Art",
    "Fashion", "Collectibles", "Animals", "Sport",     "Technology", "Experiences", "Prestige"};

// The category of a piece or car; an id that no table holds is "Prestige".
std::string_view luxury_cat(std::string_view id);
// Only homes can stand on a city plot.
bool placeable_on_map(std::string_view id);

} // namespace quorvane::Db
