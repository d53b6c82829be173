// Worlds of older saves: cities that have come since, and cities in which nobody trades.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

// Adds the foreign cities that an old save lacks; returns how many. Also clears and seeds rival stores there.
int _migrate_world(Game& game);
// Gives every city without any trade its rival stores; returns how many cities got some.
int _repair_empty_cities(Game& game);

} // namespace quorvane
