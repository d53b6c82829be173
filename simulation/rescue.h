// What the player could still turn into money when the company cannot pay.
#pragma once

#include "simulation/game.h"

namespace quorvane {

double _rescue_capacity(const Game& game);

} // namespace quorvane
