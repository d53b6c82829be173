/*
 * A retail step that changes nothing, with attraction and shelf quality both zero.
 */
#include "simulation/retail.h"

namespace quorvane {

void _tick_retail(Game&) {}
double _attract(double, double, double, double, double) { return {}; }
double _shelf_quality(const Company&, int) { return {}; }

} // namespace quorvane
