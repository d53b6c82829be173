/*
 * Research and production steps that leave game and company unchanged.
 */
#include "simulation/production.h"

namespace quorvane {

void _tick_research(Game&, Company&) {}
void _tick_production(Game&, Company&) {}

} // namespace quorvane
