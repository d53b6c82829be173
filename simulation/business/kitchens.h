// Kitchens, and the rooms of spas, gyms and hospitals.
#pragma once

#include "catalogue/venues.h"
#include "simulation/state/game.h"

namespace quorvane {

// Whether a station served fewer guests than came because the month's money was spent.
bool kitchen_out_of_money(const Game& game, const Company& co, const Unit& kitchen, const UnitSlot& station);

void _tick_kitchen(Game& game, Company& co, Unit& unit, const Table<Db::Dish>& menu);
void _tick_wellness(Game& game, Company& co, Unit& unit, const Table<Db::WellnessRoom>& menu);

} // namespace quorvane
