/*
 * Leaves the game untouched and reports a top speed of 0.
 */
#include "simulation/clock.h"

namespace quorvane {

void start_up(Game&) {}
void run_clock(Game&, double) {}
int max_speed() { return {}; }
void set_speed(Game&, int) {}

} // namespace quorvane
