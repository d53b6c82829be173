// What the simulation keeps at hand between calls to work fast. Never saved; a new game and a load begin with it empty,
// and everything in it can be found again from the rest of the game.
#pragma once

#include "catalogue/buildings.h"

#include <array>
#include <functional>
#include <map>
#include <string>
#include <unordered_map>
#include <vector>

namespace quorvane {

inline constexpr size_t MOST_BUILDING_TYPES = 128;

// What a company's own buildings, people and machines do for all of its trade.
struct CompanyEffects {
    std::array<int, MOST_BUILDING_TYPES> owned{}; // by the building type's position in the catalogue
    double cto = 0;
    double buyer = 0;
    double retail = 0;
    double cmo = 0;
    double market_discount = 0;
    double ai_research = 0;
    double ai_buying = 0;
    double ai_attract = 0;
    bool has_agency = false;

    int count(const Db::BuildingSpec& type) const {
        return owned[static_cast<size_t>(&type - Db::BUILDINGS.rows().data())];
    }
    // What all the company's buildings together give it.
    double gives(Db::Gift what) const {
        double sum = 0;
        for (const Db::BuildingSpec* type : Db::givers(what)) sum += type->gives.of(count(*type));
        return sum;
    }
};

// What stands in each city in a month, whoever owns it.
struct TradeCounts {
    struct InCity {
        std::array<int, MOST_BUILDING_TYPES> buildings{}; // by the type's position in the catalogue
        double attraction = 1;                            // of the city, for hotel guests
        int room_blocks = 0;
    };
    int month = -1;
    std::vector<InCity> cities;
    std::vector<int> feeds;                          // platforms on each feed, by the position in `SOCIAL_FEEDS`
    std::map<std::string, int, std::less<>> clients; // accounts that agencies hold of each rival, by its name
};

struct MonthState {
    mutable int _reachable_cities = -1; // counted again when below 0
    // One for each company while the companies' steps of the month run, in which no building and no post changes.
    std::vector<CompanyEffects> _month_effects;
    mutable CompanyEffects _fresh_effects;

    // Where each unit was last found, by id: the positions of its company and of the unit in it.
    struct UnitPlace {
        int company = -1;
        int position = -1;
    };
    mutable std::unordered_map<int, UnitPlace> _unit_places;
    mutable TradeCounts _trade_counts;
};

} // namespace quorvane
