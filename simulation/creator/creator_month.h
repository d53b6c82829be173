// A month of the channel and of those it competes with.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

void _tick_creators(Game& game);
void _tick_self_creator(Game& game);

} // namespace quorvane
