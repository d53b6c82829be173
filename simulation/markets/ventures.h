// Young firms that look for money, and the stakes that the founder took in them.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

bool can_back(const Game& game, int round);
bool back_venture(Game& game, int round);
void _tick_vc(Game& game);

} // namespace quorvane
