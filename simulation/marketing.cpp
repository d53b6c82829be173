/*
 * Both ticks have empty bodies and change neither game nor company.
 */
#include "simulation/marketing.h"

namespace quorvane {

void _tick_surplus(Game&, Company&) {}
void _tick_marketing(Game&, Company&) {}

} // namespace quorvane
