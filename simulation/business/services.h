// The frame that every service business shares: which rule ticks it, how its takings reach the books, how venues crowd
// each other, and the casino floors.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

// Every casino of a company. The floors that the founder plays on are another game.
void _tick_casino(Game& game, Company& co);
// Every other service business but the ventures, and what `Gift::LEISURE` adds.
void _tick_commerce(Game& game, Company& co);
// AI labs, social platforms and agencies.
void _tick_ventures(Game& game, Company& co);

// Clears the month of a unit that stands shut.
void _go_dark(Unit& unit);
// Books a slot's month: the cost is matched against the take and does not leave the till, for it was paid before.
void _book_service(Company& co, Unit& unit, UnitSlot& slot, double take, double cost);
// Begins a slot's month.
inline void clear_month(UnitSlot& slot) { slot.made = slot.sold = slot.revenue = slot.util = 0; }

// What other venues of its type in its city leave of a venue's pull, at most 1.
double venue_crowding(const Game& game, const Unit& unit);

} // namespace quorvane
