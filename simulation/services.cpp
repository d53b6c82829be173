/*
 * Empty bodies let callers run these steps without changing any state; crowding is a constant 1.
 */
#include "simulation/services.h"

namespace quorvane {

void _tick_casino(Game&, Company&) {}
void _tick_commerce(Game&, Company&) {}
void _tick_ventures(Game&, Company&) {}
void _go_dark(Unit&) {}
void _book_service(Company&, Unit&, UnitSlot&, double, double) {}
double venue_crowding(const Game&, const Unit&) { return 1; }

} // namespace quorvane
