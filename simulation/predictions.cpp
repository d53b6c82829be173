/*
 * Values the founder's predictions at zero, whatever the game holds.
 */
#include "simulation/predictions.h"

namespace quorvane {

double prediction_value(const Game&) { return 0; }

} // namespace quorvane
