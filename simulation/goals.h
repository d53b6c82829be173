// What wins a run, how far the player has come, and when the time is up.
#pragma once

#include "simulation/game.h"

namespace quorvane {

double following(const Game& game); // everybody who follows the founder

} // namespace quorvane
