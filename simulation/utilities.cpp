/*
 * Leaves units and companies untouched and gives fixed figures. The 1 from _upkeep_discount is a
 * factor, so monthly_upkeep charges the full sum.
 */
#include "simulation/utilities.h"

namespace quorvane {

void _tick_utility(Game&, Company&, Unit&) {}
void _tick_corporate(Game&, Company&, Unit&) {}
int own_count(const Company&, std::string_view) { return 0; }
double market_discount(const Company&) { return 0; }
double _upkeep_discount(const Game&, const Company&) { return 1; }
int headcount(const Game&) { return 0; }
int unit_headcount(const Unit&) { return 1; }

} // namespace quorvane
