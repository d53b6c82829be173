// The great works of a company, from warehouses to landmarks: what they earn, what owning them does for everything
// else, and how many people the company employs.
#pragma once

#include "simulation/state/game.h"

#include <optional>
#include <string_view>

namespace quorvane {

void _tick_utility(Game& game, Company& co, Unit& unit);
void _tick_corporate(Game& game, Company& co, Unit& unit);

// Whether two desks of a corporate building run the same stream: each further one draws less.
bool repeats_stream(const Unit& unit);

// What a corporate building would earn on a plot in a normal year; nothing for any other type.
struct CorpOutlook {
    double earns = 0; // all three figures a month
    double upkeep = 0;
    double keeps = 0;
    double months = -1;             // until it has paid for itself; -1 is never
    double months_with_slumps = -1; // the same, with the slumps and booms of many years
};
std::optional<CorpOutlook> corp_outlook(const Game& game, std::string_view building_type, int plot);
// How many businesses the player must run, this one included, before such a building collects its upkeep where that
// follows their number; 0 once there are enough.
int businesses_to_pay(const Game& game, std::string_view building_type, int plot);

// What the company's own transport takes off the market's premium when it buys, as a share of the price.
double market_discount(const Company& co);
// The factor on every unit's upkeep.
double _upkeep_discount(const Game& game, const Company& co);
// What the unit's company really pays for it each month, and what the player's would for a new building.
double charged_upkeep(const Game& game, const Unit& unit);
double planned_upkeep(const Game& game, std::string_view building_type, int plot);

int headcount(const Game& game); // of the player's company
int unit_headcount(const Unit& unit);

} // namespace quorvane
