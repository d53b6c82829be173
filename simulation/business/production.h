// Labs that raise a company's technology, and the farms, mines and factories that fill its stock.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

// Whether a line made less than it could because the month's money was spent.
bool stopped_by_money(const Game& game, const Company& co, const Unit& unit, const UnitSlot& slot);
// The slots that did something last month or whose first is to come; in trades without goods, those that hold
// something.
int slots_working(const Unit& unit);

void _tick_research(Game& game, Company& co);
void _tick_production(Game& game, Company& co);

} // namespace quorvane
