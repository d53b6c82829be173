/*
 * Values the currency positions at 0, whatever the game holds.
 */
#include "simulation/forex.h"

namespace quorvane {

double forex_value(const Game&) { return 0; }

} // namespace quorvane
