/*
 * Reports a rescue capacity of zero for any game.
 */
#include "simulation/rescue.h"

namespace quorvane {

double _rescue_capacity(const Game&) { return 0; }

} // namespace quorvane
