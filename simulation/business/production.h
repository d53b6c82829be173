// Labs that raise a company's technology, and the farms, mines and factories that fill its stock.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

void _tick_research(Game& game, Company& co);
void _tick_production(Game& game, Company& co);

} // namespace quorvane
