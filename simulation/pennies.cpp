/*
 * Values the founder's penny stocks at zero, whatever the game holds.
 */
#include "simulation/pennies.h"

namespace quorvane {

double penny_value(const Game&) { return 0; }

} // namespace quorvane
