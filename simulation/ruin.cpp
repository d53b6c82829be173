/*
 * Leaves the company as it is, so the whole need stays owed.
 */
#include "simulation/ruin.h"

namespace quorvane {

double _raise_emergency_cash(Game&, Company&, double needed) { return needed; }
void _go_insolvent(Game&, double) {}

} // namespace quorvane
