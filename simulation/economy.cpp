/*
 * Ticks, notes and added pressure leave the game untouched; market depth and pressure read 0.
 */
#include "simulation/economy.h"

namespace quorvane {

void _tick_economy(Game&) {}
void _tick_prices(Game&) {}
double market_depth(const Game&, int) { return {}; }
void _note_market(Game&, int, double) {}
void market_pressure_add(Game&, int, double) {}
double market_pressure(const Game&, int) { return {}; }

} // namespace quorvane
