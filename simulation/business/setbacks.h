// The mishaps that strike a trading company without a card or a choice.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

void _tick_setbacks(Game& game, Company& co);

} // namespace quorvane
