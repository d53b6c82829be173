/*
 * Both ticks have empty bodies, so the company and unit stay unchanged.
 */
#include "simulation/kitchens.h"

namespace quorvane {

void _tick_kitchen(Game&, Company&, Unit&, const Table<Db::Dish>&) {}
void _tick_wellness(Game&, Company&, Unit&, const Table<Db::WellnessRoom>&) {}

} // namespace quorvane
