/*
 * Puts ventures at 0, so they add nothing to exchange_value.
 */
#include "simulation/ventures.h"

namespace quorvane {

double venture_at_cost(const Game&) { return 0; }

} // namespace quorvane
