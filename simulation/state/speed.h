// How fast the months go by.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

int max_speed(); // how many speeds there are to choose from, pause included
void set_speed(Game& game, int speed);

} // namespace quorvane
