/*
 * Reports a following of zero for every game, without reading its state.
 */
#include "simulation/goals.h"

namespace quorvane {

double following(const Game&) { return 0; }

} // namespace quorvane
