// What a month does to the rivals: earnings, share price, growth and conduct; the fall of the weak and new entrants.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

void _seed_rival_valuations(Game& game);
void _tick_rivals(Game& game);
void _tick_rival_lifecycle(Game& game);

} // namespace quorvane
