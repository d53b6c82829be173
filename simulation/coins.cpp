/*
 * Values the founder's coins at 0 in any game.
 */
#include "simulation/coins.h"

namespace quorvane {

double crypto_value(const Game&) { return 0; }

} // namespace quorvane
