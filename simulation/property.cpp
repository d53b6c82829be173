/*
 * Property, housing and hotel steps that leave company and unit unchanged.
 */
#include "simulation/property.h"

namespace quorvane {

void _tick_property(Game&, Company&, Unit&, const Table<Db::Lease>&) {}
void _tick_housing(Game&, Company&, Unit&) {}
void _tick_hotel(Game&, Company&, Unit&) {}

} // namespace quorvane
