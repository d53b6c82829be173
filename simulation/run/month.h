// One month of the whole simulation, step by step in a fixed order.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

void advance_month(Game& game);
void _advance_date(Game& game);

} // namespace quorvane
