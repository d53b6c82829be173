// Venues that live on their staff: cafés and restaurants, and the rooms of spas, gyms and hospitals.
#pragma once

#include "catalogue/venues.h"
#include "simulation/state/game.h"

namespace quorvane {

void _tick_kitchen(Game& game, Company& co, Unit& unit, const Table<Db::Dish>& menu);
void _tick_wellness(Game& game, Company& co, Unit& unit, const Table<Db::WellnessRoom>& menu);

} // namespace quorvane
