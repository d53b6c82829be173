/*
 * Gives neutral answers for the rivals: worths of zero, and monthly steps that change nothing.
 */
#include "simulation/rival_month.h"

namespace quorvane {

double _rival_dormant_book(const Game&, const Rival&, int) { return 0; }
double rival_fair_price(const Game&, const Rival&, int, double) { return 0; }
void _seed_rival_valuations(Game&) {}
void _tick_rivals(Game&) {}
void _tick_rival_lifecycle(Game&) {}

} // namespace quorvane
