// What is left over goes to the market, and advertising keeps the brands alive.
#pragma once

#include "simulation/game.h"

namespace quorvane {

void _tick_surplus(Game& game, Company& co);
void _tick_marketing(Game& game, Company& co);

} // namespace quorvane
