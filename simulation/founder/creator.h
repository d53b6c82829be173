// The founder's own channel: what it earns, and its month.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

double creator_income(const Game& game); // a month, from the audience
bool _sponsor_running(const Game& game);
void _tick_self_creator(Game& game);

} // namespace quorvane
